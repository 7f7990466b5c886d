/** Which marketing messages somebody agrees to. */
export interface Consents {
  email: boolean;
  sms: boolean;
}

export const usualConsents: Consents = { email: true, sms: false };

interface Props {
  consents: Consents;
  onChange: (consents: Consents) => void;
  /** In whose name a press is reported. */
  screenName: string;
}

export const ConsentRows = (_: Props) => null;
