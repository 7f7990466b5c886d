/**
 * Holds the other brand's texts, and its shape defines `TextKey`: renaming a key here breaks the
 * compilation of each `t` call that still uses the old one. `translate.ts` imports only the type,
 * so browsers can load the table later.
 */
export const pomelin = {
  bottomNavigationMenus: { home: 'home', order: 'order', scan: 'scan', rewards: 'rewards', menu: 'menu' },
  networkError: {
    wentRogue: 'something went wrong',
    systemHiccup: "We're experiencing a technical issue.",
    tryAgainLater: 'Please try again later.',
    tryAgain: 'try again',
    home: 'home',
  },
  updateApp: {
    title: 'let’s get you updated',
    subtitle: 'App updates get you the latest features \nand security updates.',
    buttonText: 'update now',
  },
  maintenance: {
    title: 'under maintenance',
    subtitle: 'We’re working hard to create a superior\n experience for you. Check back later.',
    tryAgain: 'try again',
  },
  networkOffline: {
    title: "looks like your wifi isn't \nworking",
    message: 'Please check your connection and try \nagain.',
    button: 'try again',
  },
};
