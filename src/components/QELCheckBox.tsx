import { MarkedChoice, type MarkedChoiceProps } from './MarkedChoice';

export const QELCheckBox = ({ isChecked, ...props }: MarkedChoiceProps & { isChecked: boolean }) => (
  <MarkedChoice {...props} role="checkbox" isOn={isChecked} />
);
