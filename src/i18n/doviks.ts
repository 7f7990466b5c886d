/**
 * Holds one brand's texts by section and key, so `networkError.home` gives "HOME" here. `TextKey`
 * is derived from the other brand's table, so the compiler accepts a key that is absent here, and
 * `t` would show the key itself.
 */
export const doviks = {
  bottomNavigationMenus: { home: 'Home', order: 'Order', scan: 'Scan', rewards: 'Rewards', menu: 'Menu' },
  networkError: {
    wentRogue: 'something went rogue',
    systemHiccup: 'Our system hit a hiccup.',
    tryAgainLater: 'Please try again later.',
    tryAgain: 'TRY AGAIN',
    home: 'HOME',
  },
  updateApp: {
    title: 'time for a tune-up',
    subtitle: 'Your current version’s handing over the\nmic and passing on its legacy.\nUpdate your app!',
    buttonText: 'update now',
  },
  maintenance: {
    title: 'Under Construction',
    subtitle: 'We’re workin’ hard to build you an even more burrito–packed app.',
    tryAgain: 'TRY AGAIN',
  },
  networkOffline: {
    title: "It appears you're \n offline",
    message: "Looks like you've wandered into the \n flavor void. Check your connection and \n try again.",
    button: 'TRY AGAIN',
  },
};
