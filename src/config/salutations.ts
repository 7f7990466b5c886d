/*
 * Picks the greetings of the current brand at each call; any brand other than `pomelin` gets the
 * Dovik collection. Both collections have the same four occasions, each with a list for guests and
 * one for signed-in users, so callers need not know the brand. The lists are built once, when the
 * module loads, by the two helpers at the end.
 */
import { checkAppBrandName } from './brand';

/** The greetings on the home page. */
export const salutationCollections = () =>
  checkAppBrandName('pomelin') ? salutationCollectionPomelin : salutationCollectionDovik;

/**
 * Must stay above the Pomelin collection, which reads it while the module loads and would throw if
 * it were not yet initialised.
 */
export const salutationCollectionDovik = {
  lunchSalutation: {
    guestUser: greetings('Got the Midday Munchies?', 'It’s Lunch O’Clock.', "It’s Time to Taco 'Bout Lunch."),
    loginUser: greetings('Midday Munchies, Again?', 'It’s Lunch O’Clock.', "It’s Time to Taco 'Bout Lunch."),
  },
  dinnerSalutation: {
    guestUser: greetings(
      'Let’s Wrap Up Your Hunger.',
      'Ready, Set, Dinner.',
      'We’re Sensing a Flavorful Night Ahead.',
      'Dinner Adventures Await.',
    ),
    loginUser: greetings(
      'Let’s Wrap Up Your Hunger.',
      'Another Flavorful Night Ahead.',
      'Let’s Rock This Dinner.',
      'Your Dinner Adventures Await.',
    ),
  },
  twoWeeksGoneSalutation: {
    guestUser: greetings(
      'Ready to Rock?',
      'Bold Flavors Await.',
      'Ready to Grub?',
      'Ready for a Flavor Fiesta?',
      'Ready to Rock Some Flavor?',
    ),
    loginUser: greetings(
      'Hungry For More?',
      'Flavor Missed You',
      'We Knew We’d See You Here Again.',
      'We Knew You Had Good Taste.',
      'The Rebel Returns',
    ),
  },
  generalSalutation: {
    guestUser: greetings(
      'Ready to Rock?',
      'Bold Flavors Await.',
      'Ready to Grub?',
      'Ready for a Flavor Fiesta?',
      'Ready to Rock Some Flavor?',
    ),
    loginUser: greetings(
      'Ready to Rock?',
      "What’s Cookin' Today?",
      'Let’s Rock Your Palate.',
      'Ready to Rock Some Flavor?',
      'Let’s Dig In.',
    ),
  },
};

/**
 * Guests and signed-in users get the same texts here, except after two weeks away, where the Dovik
 * lists are reused: a change to those shows in both brands.
 */
export const salutationCollectionPomelin = {
  lunchSalutation: forEveryone(
    'Find the better half of your day.',
    'Ready for a delicious break?',
    'The rest of your day deserves brightness.',
    'a fresh start can happen anytime.',
    'Sip into a brighter you.',
    'Get your feel good for lunch.',
  ),
  dinnerSalutation: forEveryone(
    'Make your night bright.',
    'Fill your night with fulfilling flavors.',
    'It’s never too late for flavor.',
    'Fresh flavor made easier.',
    'We’re here to make your night even better.',
    'Sips up. Sun up or sundown.',
  ),
  twoWeeksGoneSalutation: salutationCollectionDovik.twoWeeksGoneSalutation,
  generalSalutation: forEveryone(
    'Sip on some sunshine.',
    'We’ve got flavor for every feeling.',
    'Brighter blends ahead.',
    'Get your feel good.',
    'Find a brighter state of mind.',
    'Tastes like a good day.',
  ),
};

/**
 * Numbers the texts from 1 by position, so the first of three has key 1 and the last key 3. Keys
 * are unique only within a list, and inserting a text shifts those after it. It has to remain a
 * function declaration: the collections above call it before this point is reached.
 */
function greetings(...texts: string[]) {
  return texts.map((text, index) => ({ key: index + 1, text }));
}

/**
 * Both entries hold the same array, so changing one in place would change the other.
 */
function forEveryone(...texts: string[]) {
  const list = greetings(...texts);
  return { guestUser: list, loginUser: list };
}
