/*
 * Shows two pages at once, each in its own route context, and checks which heading the
 * accessibility events go to. The test reports page changes itself through `focusPageHeading` and
 * uses `change` to make the cart's heading and its sheet appear later.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { act, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { QELModal } from '@/components/QELModal';
import { QELText } from '@/components/QELText';
import { startTestApp } from '@/testing/testApp';
import { focusPageHeading } from './headings';

const Heading = ({ text }: { text: string }) => <QELText accessibilityRole="header">{text}</QELText>;

interface Shown {
  isLoaded?: boolean;
  isAsked?: boolean;
}
/**
 * Replaced by the state setter on each render of `Pages`, so it has an effect only after `show`.
 */
let change = (_to: Shown) => {};

/** A home page, and a cart over it. */
const Pages = () => {
  const [{ isLoaded, isAsked = false }, set] = useState<Shown>({});
  change = set;
  return (
    <>
      <NavigationRouteContext value={{ key: 'home', name: 'Home' }}>
        <Heading text="home" />
        <Heading text="offers" />
      </NavigationRouteContext>
      <NavigationRouteContext value={{ key: 'cart', name: 'QELCart' }}>
        {isLoaded && <Heading text="cart" />}
        <QELModal isVisible={isAsked} Content={<Heading text="remove it?" />} />
      </NavigationRouteContext>
    </>
  );
};

test('screen readers start at the heading of each page and sheet, even if the heading appears late', async () => {
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true);
  const event = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockImplementation(() => {});
  // Looks at the last event only, and retries because the focus moves after a pause. For 'home'
  // this also proves that the second heading, 'offers', is not the target.
  const isReadFrom = (text: string) =>
    waitFor(() => expect(event.mock.lastCall?.[0]).toHaveProperty('props.children', text), { timeout: 2000 });

  await startTestApp().show(<Pages />);
  focusPageHeading('home');
  await isReadFrom('home');
  // The cart has no heading yet, so the request must stay pending until the next step renders one.
  focusPageHeading('cart');
  await act(async () => change({ isLoaded: true }));
  await isReadFrom('cart');
  await act(async () => change({ isLoaded: true, isAsked: true }));
  await isReadFrom('remove it?');
});
