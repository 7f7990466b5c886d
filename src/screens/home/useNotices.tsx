/*
 * Waits for a quiet moment on the home page and then shows the update notice, followed by the
 * campaign page. Each visit, or a campaign with a new date, starts a fresh run and cancels the one
 * before. The runs share two refs: one says that the user has pressed something, the other holds
 * the update notice that may still be open. The caller renders `notices` and calls
 * `postponeNotices` on a press.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { Prompt, titleAndClickName } from '@/components/Prompt';
import { QELModal } from '@/components/QELModal';
import { isAnyToastVisible } from '@/components/QELToastMessage';
import { home, keys } from '@/config/appConstants';
import { checkAppBrandName } from '@/config/brand';
import { isAnySheetOpen } from '@/hooks/openSheets';
import { navigate } from '@/hooks/rootNavigation';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useOnChange } from '@/hooks/useOnChange';
import { useSheet } from '@/hooks/useSheet';
import { useVisitNumber } from '@/hooks/useVisitNumber';
import { useTranslation } from '@/i18n/translate';
import { findUpdate, openAppStore } from '@/services/appUpdate';
import { eventsConstants } from '@/services/eventsConstants';
import { isAppUpdateNotShown } from '@/store/user/slice';
import type { HomeModule } from '@/types/content';
import { getData, storeAsyncData } from '@/utils/storage';
import { tID } from '@/utils/testId';

/** Milliseconds before the first notice covers the page. */
const NOTICE_DELAY = 1000;

/**
 * Shows notices on the home page, one after another: a newer app, and once the campaign. After the user has pressed
 * something, they wait for the next visit.
 */
export const useNotices = (modules: readonly HomeModule[] | undefined) => {
  const dispatch = useAppDispatch();
  const visit = useVisitNumber();
  const isInGroup = useAppSelector(({ cartReducer }) => Boolean(cartReducer.groupOrder.groupOrderId));
  const mustShowUpdate = useAppSelector(({ userReducer }) => userReducer.isAppUpdateNotShown);
  const { shown, show, close, modal } = useSheet<{ notes: string }>();
  // A ref, so that a run already waiting sees the press; a state value would stay as it was when
  // the run began.
  const isPressed = useRef(false);
  // Starts as a settled promise, so a run without an open notice passes the await below at once.
  const updateNotice = useRef(Promise.resolve());
  const campaign = modules?.find((module) => module.ui === home.modal);

  useEffect(() => {
    if (visit) isPressed.current = false;
  }, [visit]);

  useOnChange([visit, campaign?.updatedAt], () => {
    if (!visit) return;
    let isCurrent = true;
    let timer: ReturnType<typeof setTimeout>;
    const wait = () =>
      new Promise((resolve) => {
        timer = setTimeout(resolve, NOTICE_DELAY);
      });
    // Looks once a second until no toast or sheet is open: if a sheet closes after 2.3 seconds,
    // the check at 3 seconds lets the notice through. It gives false if the run was cancelled or
    // the user pressed something meanwhile.
    const isQuiet = async () => {
      do await wait();
      while (isCurrent && (isAnyToastVisible() || isAnySheetOpen()));
      return isCurrent && !isPressed.current;
    };
    const showNotices = async () => {
      const update = mustShowUpdate ? await findUpdate() : undefined;
      if (update && (await isQuiet())) {
        // Cleared before the notice opens, so a run that starts while it is open does not look for
        // the update again.
        dispatch(isAppUpdateNotShown(false));
        updateNotice.current = show(update);
      }
      // the page with the campaign may have arrived while the notice was open
      await updateNotice.current;
      if (!campaign?.updatedAt || isInGroup) return;
      const shownUpdatedAt = await getData(keys.lastPromoModalUpdated);
      // The quiet check comes last, so a campaign that was already shown starts no timer.
      if (shownUpdatedAt === campaign.updatedAt || !(await isQuiet())) return;
      // Stored only once the page is quiet, so a campaign held back by a press stays due at a
      // later visit. A new `updatedAt` makes it due again.
      await storeAsyncData(keys.lastPromoModalUpdated, campaign.updatedAt);
      navigate('QELCampaignPromotionalBaner', campaign);
    };
    void showNotices();
    // Clearing the timer leaves a waiting run pending for good. The flag stops a run that is at
    // another await, such as the search for an update, and would set a new timer afterwards.
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  });

  const notices: ReactNode = shown && (
    <QELModal {...modal} Content={<UpdateNotice notes={shown.notes} onClose={() => void close()} />} />
  );
  return {
    postponeNotices: () => {
      isPressed.current = true;
    },
    notices,
  };
};

const UpdateNotice = ({ notes, onClose }: { notes: string; onClose: () => void }) => {
  const { t } = useTranslation();
  // The notice closes first, so it is not left open when the user comes back from the app store.
  const update = () => {
    onClose();
    void openAppStore();
  };
  return (
    <Prompt
      iconName="info-image"
      title={t('homeUpdateApp.title')}
      message={
        checkAppBrandName('doviks') ? withNotes(t('homeUpdateApp.subtitle'), notes) : t('homeUpdateApp.subtitle')
      }
      buttons={[
        {
          ...titleAndClickName('homeUpdateApp.buttonText'),
          onPress: update,
          testID: tID('qeldrawermodal/update-app-button'),
        },
      ]}
      onClose={onClose}
      screenName={eventsConstants.screenName.updateApp}
      testIDs={{ title: tID('qeldrawermodal/title'), message: tID('qeldrawermodal/subtitle') }}
    />
  );
};

/** The grill brand's sentence ends with the news. */
const withNotes = (text: string, notes: string) => (notes ? `${text}${notes}` : text.replace(/, including $/, '.'));
