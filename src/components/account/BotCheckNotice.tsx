interface Props {
  /** In whose name a press is reported. */
  screenName: string;
}

/** Says by whom the app is guarded, with their privacy policy and terms. */
export const BotCheckNotice = (_: Props) => null;
