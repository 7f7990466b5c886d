import { CheckboxOrRadio, type CheckboxOrRadioProps } from './CheckboxOrRadio';

/** One of several choices in a list. Put them into a view with `role="radiogroup"`. */
export const QELRadioBtn = ({ isSelected, ...props }: CheckboxOrRadioProps & { isSelected: boolean }) => (
  <CheckboxOrRadio {...props} role="radio" isOn={isSelected} />
);
