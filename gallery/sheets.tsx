/*
 * Shows the app's sheets, toasts, and empty and error states with sample content. `sheetPage` is
 * the base of most sheet pages: it holds the visibility, opens the sheet at once and hands its
 * content a `close` function. `CartErrorPage` and `ToastSheetPage` keep that state themselves,
 * because their modals take the visibility directly. `WithStore` loads a restaurant for the sheets
 * that need one, and `OpenToast` raises a toast through its ref.
 */
import { type ReactElement, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { QELDateMonthWheel } from '@/components/account/QELDateMonthWheel';
import { type AlternativeStoreProps, AlternativeStoreSheet } from '@/components/orderSetup/AlternativeStoreSheet';
import { titleAndClickName } from '@/components/Prompt';
import { QELButton } from '@/components/QELButton';
import { QELCartErrorModal } from '@/components/QELCartErrorModal';
import { QELDeleteConfirmationModal } from '@/components/QELDeleteConfirmationModal';
import { QELEmptyView } from '@/components/QELEmptyView';
import { QELErrorBox } from '@/components/QELErrorBox';
import { QELErrorContainer } from '@/components/QELErrorContainer';
import { QELModal } from '@/components/QELModal';
import { QELNetworkError } from '@/components/QELNetworkError';
import { QELSaveModal } from '@/components/QELSaveModal';
import { QELText } from '@/components/QELText';
import { QELTextInput } from '@/components/QELTextInput';
import { QELToastMessage, type ToastHandle, type ToastOptions } from '@/components/QELToastMessage';
import { QELToastModal } from '@/components/QELToastModal';
import { ClosedLocationModal } from '@/components/stores/ClosedLocationModal';
import { useOnChange } from '@/hooks/useOnChange';
import { useTranslation } from '@/i18n/translate';
import { QELEmptyContent, QELEmptyRecent } from '@/screens/menu/emptyLists';
import { QELUnFaveModal } from '@/screens/menu/QELUnFaveModal';
import { QELCallToActionBlock } from '@/spare/QELCallToActionBlock';
import { StoreClosedModal } from '@/spare/StoreClosedModal';
import { searchStores } from '@/store/location/searchStores';
import { useTheme } from '@/theme/ThemeProvider';
import type { StoreLocation } from '@/types/store';
import { Example } from './Example';

/** The page behind a sheet, with a button to open it again. */
const SheetBackground = ({ open, name }: { open: () => void; name: string }) => {
  const { theme } = useTheme();
  return (
    <View style={{ gap: 20 }}>
      <QELText style={theme.text.headLine1}>{name}</QELText>
      <QELButton title="Open the sheet" onPress={open} />
      {Array.from({ length: 12 }, (_, line) => (
        <QELText key={String(line)} style={theme.text.body1}>
          Orange, mango and a little ginger, blended with oat milk.
        </QELText>
      ))}
    </View>
  );
};

/**
 * Returns a component, so call it at module level; a call during a render would create a new type
 * and open the sheet again each time. `content` runs on every render, also while the sheet is
 * hidden, and should return an element rather than use hooks itself.
 */
export const sheetPage = (name: string, content: (close: () => void) => ReactElement) => () => {
  // Starts open because run.ts takes its pictures without pressing anything. After closing, the
  // button on the background opens the sheet again.
  const [isVisible, setVisible] = useState(true);
  const close = () => setVisible(false);
  return (
    <>
      <SheetBackground name={name} open={() => setVisible(true)} />
      <QELModal isVisible={isVisible} onClose={close} Content={content(close)} />
    </>
  );
};

/**
 * All three actions just close the sheet. They need no navigation, so the page works without the
 * app's screens.
 */
const ClosedPage = sheetPage('ClosedLocationModal', (close) => (
  <ClosedLocationModal
    subText=""
    onOrderForLaterClick={close}
    onFindLocationClick={close}
    onCloseSignUpRequiredModal={close}
  />
));

const UnFavePage = sheetPage('QELUnFaveModal', (close) => (
  <QELUnFaveModal message="Want to remove Corn Chips from your favorites?" onRemove={close} onClose={close} />
));

const StoreClosedPage = sheetPage('StoreClosedModal', (close) => (
  <StoreClosedModal validateCartErrorCode="400.28" onFindLocationClick={close} closeModal={close} />
));

/**
 * `close` ignores any argument, so a chosen date is not kept and the wheel is given March 05
 * again.
 */
const BirthdayPage = sheetPage('QELDateMonthWheel', (close) => (
  <QELDateMonthWheel birthday="March 05" onChoose={close} onCancel={close} />
));

const SavePage = sheetPage('QELSaveModal', (close) => (
  <QELSaveModal onSaveClosePress={close} onDiscardPress={close} onCloseModal={close} />
));

/**
 * Confirming and cancelling both do no more than close the sheet; there is no card behind it that
 * could be removed.
 */
const DeletePage = sheetPage('QELDeleteConfirmationModal', (close) => (
  <QELDeleteConfirmationModal
    title="Remove this card?"
    subTitle="You can add it again whenever you like."
    btnTitle1="Remove"
    btnTitle2="Keep it"
    onConfirmDelete={close}
    onCancelDelete={close}
    onCloseModal={close}
  />
));

/**
 * Does not use `sheetPage`, because this modal brings its own frame with `isVisible` and
 * `onClose`, and because the title needs the translation hook.
 */
const CartErrorPage = () => {
  const { t } = useTranslation();
  const [isVisible, setVisible] = useState(true);
  const close = () => setVisible(false);
  return (
    <>
      <SheetBackground name="QELCartErrorModal" open={() => setVisible(true)} />
      <QELCartErrorModal
        isVisible={isVisible}
        onClose={close}
        iconName="remove-icon"
        title={t('modal.ordermustbeormorefordelivery')}
        subtitle="Add something, or pick your order up."
        isCrossButton
        buttons={[
          { ...titleAndClickName('modal.addItem'), onPress: close },
          { ...titleAndClickName('modal.changeToPickup'), onPress: close },
        ]}
      />
    </>
  );
};

/**
 * `closedType` decides whether the sheet can be dismissed from within: with it, `onSeeMore` and
 * `onClose` are left out, and accepting or trying another restaurant remain. `isEmpty` withholds
 * the restaurant from the sheet, although `WithStore` still waits until one is loaded. `WithStore`
 * is declared further down, which works because it is read when the page renders, not when this
 * function is called.
 */
const alternativeStorePage = (
  reason: AlternativeStoreProps['reason'],
  closedType?: AlternativeStoreProps['closedType'],
  isEmpty = false,
) =>
  sheetPage('AlternativeStoreSheet', (close) => (
    <WithStore>
      {(store) => (
        <AlternativeStoreSheet
          reason={reason}
          closedType={closedType}
          store={isEmpty ? undefined : store}
          onAccept={close}
          onTryAnother={close}
          onSeeMore={closedType ? undefined : close}
          onClose={closedType ? undefined : close}
        />
      )}
    </WithStore>
  ));

/**
 * Passes the restaurant to a function instead of an element, so the children are not built until
 * there is one.
 */
const WithStore = ({ children }: { children: (store: StoreLocation) => ReactElement }) => {
  const [store, setStore] = useState<StoreLocation>();
  useEffect(() => {
    // Takes the second restaurant of the result. If the search fails or finds fewer than two, the
    // state stays undefined and nothing is rendered.
    void searchStores('all').then((outcome) => outcome.ok && setStore(outcome.value[1]));
  }, []);
  return store ? children(store) : null;
};

/**
 * Shows a toast above an open sheet. The ref is shared: `QELToastModal` receives it as `toast`,
 * and `showToast` calls the handle through it, both from the timer and from the Apply button.
 */
const ToastSheetPage = () => {
  const { theme } = useTheme();
  const [isVisible, setVisible] = useState(true);
  const toast = useRef<ToastHandle>(null);
  // Without an attached handle the call does nothing, so it does no harm when the timer fires
  // after the sheet has closed.
  const showToast = () =>
    toast.current?.toast({ type: 'error', message: 'This code is no longer valid.', staysOpen: true });
  // Has no dependency list on purpose of the flow: it runs after each render, so opening the sheet
  // again raises the toast again. The 100 milliseconds leave the modal time to attach its handle,
  // as an earlier call would be lost. The cleanup cancels a waiting timer, so quick renders lead
  // to one toast.
  useEffect(() => {
    const timer = setTimeout(showToast, 100);
    return () => clearTimeout(timer);
  });
  return (
    <>
      <SheetBackground name="QELToastModal" open={() => setVisible(true)} />
      <QELToastModal
        isVisible={isVisible}
        onClose={() => setVisible(false)}
        toast={toast}
        Content={
          <View style={{ padding: 20, gap: 20 }}>
            <QELText style={theme.text.headLine1}>Add a promo code</QELText>
            <QELTextInput label="Promo code" value="SUMMER" />
            <QELButton title="Apply" onPress={showToast} />
          </View>
        }
      />
    </>
  );
};

/**
 * The keys are page names: run.ts puts them in the address and in the names of its pictures.
 * `pages` spreads this table among others, so a key must be unique there, or the later entry
 * replaces the earlier one.
 */
export const sheetPages = {
  'sheet-closed': ClosedPage,
  'sheet-store-closed': StoreClosedPage,
  'sheet-birthday': BirthdayPage,
  'sheet-save': SavePage,
  'sheet-delete': DeletePage,
  'sheet-cart-error': CartErrorPage,
  'sheet-unfave': UnFavePage,
  'sheet-toast': ToastSheetPage,
  'sheet-out-of-range': alternativeStorePage('outOfRange'),
  'sheet-not-delivering': alternativeStorePage('notDelivering', undefined, true),
  'sheet-instead-closed': alternativeStorePage('storeClosed', 'TEMPORARILY CLOSED'),
};

/**
 * A toast is raised by a call on its handle, not by props, so this wrapper makes that call for the
 * page. `staysOpen` comes last and thus overrides a value in `toast`. The fixed height reserves
 * room for each toast, so that several can stand below each other.
 */
const OpenToast = ({ toast }: { toast: ToastOptions }) => {
  const handle = useRef<ToastHandle>(null);
  useOnChange([], () => handle.current?.toast({ ...toast, staysOpen: true }));
  return (
    <View style={{ height: 140 }}>
      <QELToastMessage ref={handle} />
    </View>
  );
};

/**
 * Three kinds of toast: one without a type, an error, and an error with links. The link texts
 * repeat words of the message exactly, so change them together.
 */
export const ToastsPage = () => (
  <Example name="QELToastMessage">
    <OpenToast toast={{ message: 'Item added!' }} />
    <OpenToast toast={{ type: 'error', message: 'Something went wrong. Please try again later.' }} />
    <OpenToast
      toast={{
        type: 'error',
        message: 'Your email mari@example.com is already registered.',
        links: [
          { text: 'Sign in', onPress: () => {} },
          { text: 'reset your password', onPress: () => {} },
        ],
      }}
    />
  </Example>
);

/**
 * The two empty lists each get a frame 420 high, as they are made to fill a part of a screen here
 * rather than a row of examples.
 */
export const StatesPage = () => (
  <>
    <Example name="QELEmptyContent, QELEmptyRecent">
      <View style={{ height: 420 }}>
        <QELEmptyContent />
      </View>
      <View style={{ height: 420 }}>
        <QELEmptyRecent />
      </View>
    </Example>
    <Example name="QELErrorContainer">
      <QELErrorContainer errorText="Please select a payment method." />
    </Example>
    <Example name="QELErrorBox">
      <QELErrorBox message="Your gift card does not cover the order. Please add another payment method." />
    </Example>
    <Example name="QELCallToActionBlock">
      <QELCallToActionBlock
        title="Join and earn"
        description="Collect points with every order, and spend them on what you like."
        buttonText="Create an account"
        buttonAction={() => {}}
      />
    </Example>
    <Example name="QELEmptyView">
      <QELEmptyView
        iconName="empty-plate"
        message="No saved locations yet"
        subMessage="Tap the heart of a restaurant that you like."
        title="Find one"
      />
    </Example>
  </>
);

/**
 * Uses the same height of 865 as the window in run.ts, and a negative margin, so that the error
 * takes up the whole picture.
 */
export const FailedPage = () => (
  <View style={{ height: 865, margin: -20 }}>
    <QELNetworkError onTryAgainPress={() => {}} />
  </View>
);
