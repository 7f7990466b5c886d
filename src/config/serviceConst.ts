/** Words in the services' answers, and sizes of lists and fields. See also `serviceConstants`. */
export const serviceConst = {
  /** The handoff of a store search, then the delivery mode of an order. */
  pickUp: 'PickUp',
  delivery: 'Delivery',
  pickupMode: 'pickup',
  curbsideMode: 'curbside',
  dispatchMode: 'dispatch',

  defaultLimit: 10,
  /** In a window wider than 410 points, from 391, from 360, and narrower. */
  searchbarAndroidMaxLength: 35,
  searchbarAndroidMaxLength1: 32,
  searchbarAndroidMaxLength2: 27,
  searchbarAndroidMaxLength3: 22,

  scheduled: 'Scheduled',
  inProgress: 'In Progress',
  completed: 'Completed',
  serviceFee: 'Service Fee',

  /** Names of modifier groups and modifiers. */
  substitutions: 'Substitutions',
  selectSize: 'Size',
  size: 'size',
  straw: 'Straw',
  strawLower: 'straw',
  splitCups: 'split cup',
  yesSplitCup: 'yes split cup',
  noSplitCup: 'no split cup',
  utensils: 'utensils',
  addSecondProtein: 'add second protein',

  categoryIdNotAvailable: 'Category Id Not Available.',
} as const;
