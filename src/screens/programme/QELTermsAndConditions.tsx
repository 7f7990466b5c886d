/*
 * Shows the terms that the caller put into the route's parameters, split up by the same Paragraphs
 * component that draws the module descriptions. It loads nothing itself, so each navigation to it
 * must carry termsConditionsText, as the button in QELHowItWorks does.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useTranslation } from '@/i18n/translate';
import type { RouteParams } from '@/types/routes';
import { tID } from '@/utils/testId';
import { ProgrammePage } from './ProgrammePage';
import { Paragraphs } from './QELHowItWorks';

/** The terms of the rewards programme. */
export const QELTermsAndConditions = () => {
  const { t } = useTranslation();
  const { params } = useRoute<RouteProp<RouteParams, 'QELTermsAndConditions'>>();
  return (
    <ProgrammePage
      title={t('statusLearnMore.termsAndCondition')}
      testID={tID('qeltermsandcondition/view')}
      testIDs={{ back: tID('qeltermsandcondition/back'), title: tID('qeltermsandcondition/termsAndCondition') }}
    >
      <Paragraphs text={params.termsConditionsText} />
    </ProgrammePage>
  );
};
