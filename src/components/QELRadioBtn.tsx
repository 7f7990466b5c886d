import { MarkedChoice, type MarkedChoiceProps } from './MarkedChoice';

/** One of several choices in a list. Put them into a view with `role="radiogroup"`. */
export const QELRadioBtn = ({ isSelected, ...props }: MarkedChoiceProps & { isSelected: boolean }) => (
  <MarkedChoice {...props} role="radio" isOn={isSelected} />
);
