/*
 * Passes `isChecked` on as `isOn` and fixes the role, which stands after the spread props.
 */
import { CheckboxOrRadio, type CheckboxOrRadioProps } from './CheckboxOrRadio';

export const QELCheckBox = ({ isChecked, ...props }: CheckboxOrRadioProps & { isChecked: boolean }) => (
  <CheckboxOrRadio {...props} role="checkbox" isOn={isChecked} />
);
