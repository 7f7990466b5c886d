import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { BirthdayField } from '@/components/account/BirthdayField';
import { FormPage } from '@/components/account/FormPage';
import { toastOverAll } from '@/components/account/QELSignedInToast';
import { type Refused, refusedOf } from '@/components/account/refusal';
import { arrive } from '@/components/account/wayIn';
import { ContactInput } from '@/components/contact/ContactInput';
import type { ToastHandle } from '@/components/QELToastMessage';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBusy } from '@/hooks/useBusy';
import { useForm } from '@/hooks/useForm';
import { useNavigations } from '@/hooks/useNavigations';
import { useNoWayBack } from '@/hooks/useNoWayBack';
import { useUser } from '@/hooks/useUser';
import { useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { eventsConstants } from '@/services/eventsConstants';
import type { RouteParams } from '@/types/routes';
import { getBirthdayText } from '@/utils/dates';
import { tID } from '@/utils/testId';
import { personalChange, personalError, personalFields, startPersonal } from './personalForm';

/** The member's own details; or those without which their session does not begin. */
export const QELPersonalInfo = () => {
  const { isPatchRequired = false, returnTo } = useRoute<RouteProp<RouteParams, 'QELPersonalInfo'>>().params ?? {};
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { backHandler, navigation } = useNavigations();
  const { editProfile } = useUser();
  const details = useAppSelector(({ cartReducer }) => cartReducer.user.userDetails) ?? {};
  const [refused, setRefused] = useState<Refused>();
  const [birthday, setBirthday] = useState('');
  const { values, fieldProps, isReady } = useForm(personalFields, startPersonal(details), (field, form) =>
    personalError(field, form, refused),
  );
  const [isBusy, run] = useBusy();
  const toastRef = useRef<ToastHandle>(null);

  // biome-ignore lint/correctness/useExhaustiveDependencies: what is missing shows at once, and only once by itself
  useEffect(() => void (isPatchRequired && isReady()), []);

  // with these details a session begins: nobody leaves it half way
  const isEntering = isPatchRequired && isBusy;
  useNoWayBack(isEntering);

  const save = async () => {
    const saved = await editProfile(personalChange(values, details, birthday));
    if (!saved.ok) {
      const refusal = refusedOf(saved, values);
      if (refusal) setRefused(refusal);
      else toastRef.current?.toast({ type: 'error', message: saved.message });
    } else if (isPatchRequired) {
      await dispatch(arrive({ returnTo }));
    } else {
      toastOverAll({ message: t('personalInfoPage.saveSuccess'), testID: tID('qelpersonalinfo/save-success') });
      // whoever has left meanwhile stays where they are
      if (navigation.isFocused()) backHandler();
    }
  };
  const press = () => {
    analyticsClick(t('personalInfoPage.save'), eventsConstants.screenName.personalInfo);
    if (isReady()) run(save);
  };

  return (
    <FormPage
      title={t('accountLanding.personalInfo')}
      onBack={() => isEntering || backHandler()}
      toast={toastRef}
      button={{ title: t('personalInfoPage.save'), onPress: press, busy: isBusy, testID: tID('qelpersonalinfo/save') }}
    >
      {personalFields.map((field) => (
        <ContactInput
          key={field}
          {...fieldProps(field)}
          field={field}
          label={t(`personalInfoPage.${field}`)}
          disableInput={field === 'email' && !!details.email}
          testID={tID(`qelpersonalinfo/${field}`)}
        />
      ))}
      {!isPatchRequired && (
        <BirthdayField
          birthday={birthday || getBirthdayText(details.birthday ?? '')}
          onChange={setBirthday}
          isReadOnly={!!details.birthday}
        />
      )}
    </FormPage>
  );
};
