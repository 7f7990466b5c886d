/*
 * Shows the personal fields to someone whose account is incomplete and does not let them continue
 * until the form is valid and saved. The shared form hook supplies the fields, the check, the save
 * and the toast; this page adds the busy state and the way onward. A successful save dispatches
 * the return to the target it was given.
 */
import { returnAfterSignIn } from '@/components/account/continueAfterSignIn';
import { FormPage } from '@/components/FormPage';
import { useAppDispatch } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useDisableBack } from '@/hooks/useDisableBack';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import type { ReturnTarget } from '@/types/routes';
import { tID } from '@/utils/testId';
import { PersonalFields } from './PersonalFields';
import { usePersonalForm } from './usePersonalForm';

/** Asks for the details that an account lacks. Saving them starts the session. */
export const MissingDetails = ({ returnTo }: { returnTo?: ReturnTarget }) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { backHandler } = useNavigations();
  const { fieldProps, details, validate, save, toast } = usePersonalForm();
  const [isBusy, run] = useBusyButton();
  // Checks the untouched form at the start, so the lacking details are marked before anything is
  // typed. The result itself is not needed here.
  useOnChange([], () => void validate());
  // do not leave while the session is starting
  useDisableBack(isBusy);

  const press = () => {
    analyticsClick(clickName('personalInfoPage.save'), eventsConstants.screenName.personalInfo);
    // An invalid form never becomes busy. If the save gives a false value, the dispatch is skipped
    // and the page stays.
    if (validate()) run(async () => (await save()) && dispatch(returnAfterSignIn({ returnTo })));
  };
  return (
    <FormPage
      title={t('accountLanding.personalInfo')}
      onBack={() => isBusy || backHandler()}
      toast={toast}
      button={{ title: t('personalInfoPage.save'), onPress: press, busy: isBusy, testID: tID('qelpersonalinfo/save') }}
      testIDs={{ back: tID('qelpersonalinfo/back'), title: tID('qelpersonalinfo/personalinfo') }}
    >
      <PersonalFields fieldProps={fieldProps} details={details} isClosing={isBusy} />
    </FormPage>
  );
};
