interface Props {
  /** "March 05", or empty. */
  birthday: string;
  onChange: (birthday: string) => void;
  /** It was saved once, and stays. */
  isReadOnly?: boolean;
  /** The text of the button that takes the choice. */
  confirmText?: string;
}

/** Month and day, chosen on two wheels. */
export const BirthdayField = (_: Props) => null;
