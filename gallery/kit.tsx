/*
 * Holds three gallery pages: the buttons, the general components and the loading indicators. The
 * first and the last have no state, while the middle one shares two small states among its
 * components, so that pressing one can change others. Bars that belong at the screen's edges sit
 * in views whose side margin of -20 undoes the padding of the gallery's scroll view. The loading
 * page has a fixed height, confines the first indicator to 300 of it, and puts `QELLoading` last,
 * so that it is drawn over the button before it.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Picture } from '@/components/Picture';
import { QELAccordian } from '@/components/QELAccordian';
import { QELButton } from '@/components/QELButton';
import { QELCheckBox } from '@/components/QELCheckBox';
import { QELCheckoutButton } from '@/components/QELCheckoutButton';
import { QELHorizontalScrollView } from '@/components/QELHorizontalScrollView';
import { QELLoading } from '@/components/QELLoading';
import { QELMenuBadge } from '@/components/QELMenuBadge';
import { QELPdpBadge } from '@/components/QELPdpBadge';
import { QELRadioBtn } from '@/components/QELRadioBtn';
import { QELShimmerPlaceholder } from '@/components/QELShimmerPlaceholder';
import { QELSwitch } from '@/components/QELSwitch';
import { QELTabButton } from '@/components/QELTabButton';
import { QELText } from '@/components/QELText';
import { QELTopBar } from '@/components/QELTopBar';
import { QELTopNavigation } from '@/components/QELTopNavigation';
import { QELTopNavigationForCart } from '@/components/QELTopNavigationForCart';
import { QrCode } from '@/components/QrCode';
import { QELActivityIndicator } from '@/spare/QELActivityIndicator';
import { useTheme } from '@/theme/ThemeProvider';
import { Example } from './Example';

/** Buttons in all their states. */
export const ButtonsPage = () => (
  <>
    <Example name="QELCheckoutButton">
      <QELCheckoutButton title="Checkout" totalAmount="$11.98" />
      <QELCheckoutButton title="Checkout" totalAmount="$11.98" isDisabled />
      <QELCheckoutButton title="Checkout" totalAmount="$11.98" busy />
    </Example>
    <Example name="QELButton">
      <QELButton title="Order for tomorrow" />
      <QELButton title="Find an open restaurant" kind="second" />
      <QELButton title="Not now, thank you" kind="link" />
      <QELButton title="See more restaurants" kind="forward" />
      <QELButton title="Order for tomorrow" disabled />
      <QELButton title="Find an open restaurant" kind="second" disabled />
      <QELButton title="Not now" kind="link" disabled />
      <QELButton title="Find an open restaurant" kind="second" busy />
    </Example>
  </>
);

/**
 * Sets contrasting cases of each component side by side. The cart bars have 0, 3 and 130 items,
 * which covers an empty cart, one digit and three digits, and `Picture` appears once with an
 * address and once without. Handlers that set neither `isOn` nor `handoff` have no effect, so
 * those components look the same after a press.
 */
export const KitPage = () => {
  const { theme } = useTheme();
  // One flag drives six controls. At the start Utensils, Turmeric and Oat milk are on and the
  // accordion is open, while Straws and Whole milk show the opposite value and are off. Setting it
  // to false reverses all six at once. Utensils passes `setOn` itself, so that switch has to
  // report its new value as the argument; the others ignore arguments and negate the flag. Both
  // radio buttons negate it too, so a press on either one swaps the pair.
  const [isOn, setOn] = useState(true);
  // Holds the title of the chosen button and not its index. It must equal one of the titles in the
  // list below, or neither button would be selected at the start. `Closed` takes no part in the
  // choice: it is disabled and its `isSelected` is constantly false.
  const [handoff, setHandoff] = useState('Pickup');
  // Serves the handlers whose result does not matter here. Whey protein, for instance, keeps
  // `isChecked` false, so it stays unchecked however often it is pressed.
  const press = () => {};
  // The tabs' `Component` takes a finished element and not a component type; the entry `Menu`
  // holds the text `The page of Menu`. `initialPage` 0 refers to the first entry of that list. In
  // the row of pictures at the end, three columns each ask for `flex: 1`, an equal part of what
  // the two gaps of 12 leave: in a row 324 wide that is 100 each. The picture and the shimmer
  // beside it ask for the same height of 124, so a missing image and a loading one can be compared
  // directly.
  return (
    <>
      <Example name="QrCode">
        <QrCode text="MC7001" />
      </Example>
      <Example name="QELTopNavigation">
        <View style={{ marginHorizontal: -20, gap: 8 }}>
          <QELTopNavigation title="My order" leftIcon="arrow-left" />
          <QELTopNavigation title="Change default payment method" leftIcon="arrow-left" rightIcon="close" />
          <QELTopNavigationForCart logo leftIcon="menu-icon" itemLength={0} onIconClick={press} />
          <QELTopNavigationForCart
            title="Amber tide"
            primaryText="$5.49"
            secondaryText="240 cal"
            leftIcon="arrow-left"
            itemLength={3}
            onIconClick={press}
          />
          <QELTopNavigationForCart title="Menu" leftIcon="menu-icon" itemLength={130} onIconClick={press} />
          <QELTopBar title="Select vehicle" leftIcon="arrow-left" />
        </View>
      </Example>
      <Example name="QELHorizontalScrollView">
        <View style={{ marginHorizontal: -20 }}>
          <QELHorizontalScrollView
            initialPage={0}
            QELTabsName={['Menu', 'Favorites', 'Recents'].map((name) => ({
              TabTitle: name,
              Component: <QELText style={[theme.text.body1, { padding: 20 }]}>{`The page of ${name}`}</QELText>,
            }))}
          />
        </View>
      </Example>
      <Example name="QELTabButton">
        <View role="radiogroup" style={{ flexDirection: 'row', gap: 8 }}>
          {['Pickup', 'Delivery'].map((name) => (
            <QELTabButton key={name} title={name} isSelected={handoff === name} onPress={() => setHandoff(name)} />
          ))}
          <QELTabButton title="Closed" isSelected={false} onPress={press} disabled />
        </View>
      </Example>
      <Example name="QELSwitch, QELCheckBox, QELRadioBtn">
        <View style={{ flexDirection: 'row', gap: 16 }}>
          <QELSwitch state={isOn} onSwitchChange={setOn} accessibilityLabel="Utensils" />
          <QELSwitch state={!isOn} onSwitchChange={() => setOn(!isOn)} accessibilityLabel="Straws" />
          <QELSwitch state onSwitchChange={press} accessibilityLabel="Bag" disabled />
        </View>
        <QELCheckBox isChecked={isOn} onPress={() => setOn(!isOn)} accessibilityLabel="Turmeric">
          <QELText style={theme.text.body1}>Turmeric</QELText>
        </QELCheckBox>
        <QELCheckBox isChecked={false} onPress={press} accessibilityLabel="Whey protein">
          <QELText style={theme.text.body1}>Whey protein</QELText>
        </QELCheckBox>
        <QELCheckBox isChecked={false} onPress={press} accessibilityLabel="Flax seed" disabled>
          <QELText style={theme.text.body1}>Flax seed</QELText>
        </QELCheckBox>
        <QELRadioBtn isSelected={isOn} onPress={() => setOn(!isOn)} accessibilityLabel="Oat milk">
          <QELText style={theme.text.body1}>Oat milk</QELText>
        </QELRadioBtn>
        <QELRadioBtn isSelected={!isOn} onPress={() => setOn(!isOn)} accessibilityLabel="Whole milk">
          <QELText style={theme.text.body1}>Whole milk</QELText>
        </QELRadioBtn>
      </Example>
      <Example name="QELAccordian">
        <QELAccordian
          title="Your order"
          subTitle="(3 items)"
          expandAccordian={isOn}
          handleExpandAccordian={() => setOn(!isOn)}
        >
          <QELText style={theme.text.body1}>Amber tide, velvet orchard, lantern green</QELText>
        </QELAccordian>
      </Example>
      <Example name="QELPdpBadge">
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
          {['Fan Fave', 'New', 'Limited Time', 'It’s Back', 'Unavailable'].map((text) => (
            <QELPdpBadge key={text} text={text} />
          ))}
        </View>
      </Example>
      <Example name="Picture, QELMenuBadge, QELShimmerPlaceholder">
        <View style={{ flexDirection: 'row', gap: 12 }}>
          <View style={{ flex: 1 }}>
            <QELMenuBadge menuBadge="Fan Fave" />
            <Picture isDish uri="/img/smoothie-amber-tide.svg" style={{ height: 124 }} />
          </View>
          <Picture style={{ flex: 1, height: 124 }} />
          <QELShimmerPlaceholder shimmerStyle={{ flex: 1, height: 124 }} />
        </View>
      </Example>
    </>
  );
};

/** The loading indicators that replace or cover a screen. */
export const LoadingPage = () => (
  <View style={{ height: 825, margin: -20 }}>
    <View style={{ height: 300 }}>
      <QELActivityIndicator />
    </View>
    <QELButton title="Nothing can be pressed" />
    <QELLoading />
  </View>
);
