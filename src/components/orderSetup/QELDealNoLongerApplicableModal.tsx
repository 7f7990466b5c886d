/*
 * Tells the guest that the deal does not fit the changed order and offers two ways on. Removing
 * goes through useRewards and closes the dialog only on success; otherwise the reason appears
 * inside it and the guest can try again or leave. Going back and the close icon both just close it
 * and leave the deal on the cart.
 */
import { useState } from 'react';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useRewards } from '@/hooks/useRewards';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';
import { Prompt, titleAndClickName } from '../Prompt';
import { QELErrorContainer } from '../QELErrorContainer';
import { MenuDependsOnSetupNote } from './MenuDependsOnSetupNote';

/**
 * The deal on the cart is not valid for the changed order. The guest can remove it, or keep it and change the order.
 */
export const QELDealNoLongerApplicableModal = ({ onCloseModal }: { onCloseModal: () => void }) => {
  const { t } = useTranslation();
  const { removeOffer } = useRewards();
  const [isBusy, run] = useBusyButton();
  // Empty as long as no removal has failed, which also hides the error box.
  const [refusal, setRefusal] = useState('');

  // A failure is expected as an outcome with ok set to false and a message, not as an exception.
  // The dialog must stay open then, as it is the place where the message appears.
  const remove = async () => {
    const outcome = await removeOffer();
    if (outcome.ok) onCloseModal();
    else setRefusal(outcome.message);
  };

  return (
    <Prompt
      iconName="warning"
      title={t('dealNotApplicable.dealNotApplicable')}
      message={t('dealNotApplicable.subtext')}
      buttons={[
        {
          ...titleAndClickName('dealNotApplicable.removeDeal'),
          // Run through the busy hook, whose flag goes to this button alone; going back does not
          // depend on it.
          onPress: () => run(remove),
          busy: isBusy,
          testID: tID('QELDealNoLongerApplicableModal/removeDeal'),
        },
        {
          ...titleAndClickName('dealNotApplicable.goback'),
          onPress: onCloseModal,
          testID: tID('QELDealNoLongerApplicableModal/goback'),
        },
      ]}
      below={
        <MenuDependsOnSetupNote
          text="dealNotApplicable.disclaimer"
          testID={tID('QELDealNoLongerApplicableModal/maxLimit')}
        />
      }
      onClose={onCloseModal}
      screenName={eventsConstants.screenName.deals}
      testID={tID('QELDealNoLongerApplicableModal')}
      testIDs={{
        title: tID('QELDealNoLongerApplicableModal/dealNotApplicable'),
        message: tID('QELDealNoLongerApplicableModal/subtext'),
        close: tID('QELDealNoLongerApplicableModal/close-icon'),
      }}
    >
      {!!refusal && <QELErrorContainer errorText={refusal} />}
    </Prompt>
  );
};
