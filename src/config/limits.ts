/**
 * How many of each a guest can save or choose, and how many characters a field takes. The services refuse more
 * addresses, cards and vehicles, and so does the gateway (`MAX_…`): change both.
 */
export const limits = {
  addressLimit: 10,
  cardLimit: 10,
  giftCardsLimit: 5,
  vehiclelimit: 5,
  maxFavoriteLocation: 1,
  maximumTipAmount: '999.99',

  firstNameMaxLength: 36,
  lastNameMaxLength: 36,
  emailMaxLength: 128,
  aptUnitSuiteMaxLength: 20,
  /** The name under which an address is saved. */
  locationNameMaxLength: 20,
  /** For make, model and colour. */
  vehicleMaxLength: 20,
  groupNameMaxLength: 20,
  /** The name of a favourite dish. */
  dishNameMaxLength: 36,
  /** The delivery instructions. */
  customTextInputMaxLength: 113,
} as const;
