/*
 * Starts a timer when mounted and asks whether the guest is still there once it runs out. The
 * isAsking state drives both the sheet and the effect: no timer runs while the question is shown,
 * and continuing or closing it starts a new one.
 */
import { useEffect, useState } from 'react';
import { QELModal } from '@/components/QELModal';
import { ClosedLocationModal } from '@/components/stores/ClosedLocationModal';
import { featuresConstants } from '@/config/featuresConstants';
import { waitForOpenSheets } from '@/hooks/openSheets';
import { useTranslation } from '@/i18n/translate';

/** Asks "Are you still there?" after some time at the checkout, but not above an open sheet. */
export const StillThere = ({ onLeave }: { onLeave: () => void }) => {
  const { t } = useTranslation();
  const [isAsking, setAsking] = useState(false);
  useEffect(() => {
    if (isAsking) return;
    // clearTimeout cannot stop a callback that has already fired and is waiting for open sheets to
    // close. This flag keeps such a callback from asking after the cleanup.
    let isWanted = true;
    const timer = setTimeout(async () => {
      await waitForOpenSheets();
      if (isWanted) setAsking(true);
    }, featuresConstants.checkOutTimeInterval);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [isAsking]);
  const goOn = () => setAsking(false);
  const leave = () => {
    goOn();
    onLeave();
  };
  return (
    <QELModal
      isVisible={isAsking}
      onClose={goOn}
      Content={
        <ClosedLocationModal
          iconName="warning-circle"
          titleText={t('modal.areYouStillThere')}
          firstButtonText="modal.yesContinue"
          secondButtonText="modal.cancel"
          onOrderForLaterClick={goOn}
          onFindLocationClick={leave}
          onCloseSignUpRequiredModal={goOn}
        />
      }
    />
  );
};
