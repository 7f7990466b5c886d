import { FormPage } from '@/components/account/FormPage';
import { arrive } from '@/components/account/wayIn';
import { useAppDispatch } from '@/hooks/store';
import { useBusy } from '@/hooks/useBusy';
import { useNavigations } from '@/hooks/useNavigations';
import { useNoWayBack } from '@/hooks/useNoWayBack';
import { useOnChange } from '@/hooks/useOnChange';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import type { ReturnPlace } from '@/types/routes';
import { tID } from '@/utils/testId';
import { PersonalFields } from './PersonalFields';
import { usePersonalForm } from './usePersonalForm';

/** Asks for the details that an account lacks. Saving them starts the session. */
export const MissingDetails = ({ returnTo }: { returnTo?: ReturnPlace }) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { backHandler } = useNavigations();
  const { fieldProps, details, isReady, save, toast } = usePersonalForm();
  const [isBusy, run] = useBusy();
  useOnChange([], () => void isReady());
  // do not leave while the session is starting
  useNoWayBack(isBusy);

  const press = () => {
    analyticsClick(clickName('personalInfoPage.save'), eventsConstants.screenName.personalInfo);
    if (isReady()) run(async () => (await save()) && dispatch(arrive({ returnTo })));
  };
  return (
    <FormPage
      title={t('accountLanding.personalInfo')}
      onBack={() => isBusy || backHandler()}
      toast={toast}
      button={{ title: t('personalInfoPage.save'), onPress: press, busy: isBusy, testID: tID('qelpersonalinfo/save') }}
    >
      <PersonalFields fieldProps={fieldProps} details={details} isClosing={isBusy} />
    </FormPage>
  );
};
