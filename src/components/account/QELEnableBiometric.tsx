interface Props {
  /** Beside the switch. */
  title: string;
  isOn: boolean;
  onChange: (isOn: boolean) => void;
  disabled?: boolean;
}

/** Whether somebody is to come back by face or fingerprint. Turned on, it first sees whether the phone knows them. */
export const QELEnableBiometric = (_: Props) => null;
