/*
 * Greets the user with a welcome line and a phrase from pickGreeting. The phrase arrives
 * asynchronously, so the first render has the welcome alone. When the app goes to the background
 * the time is stored, and a later pick can compare with it to notice a long absence.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { QELText } from '@/components/QELText';
import { useAppSelector } from '@/hooks/store';
import { useAppState } from '@/hooks/useAppState';
import { useIsMember } from '@/hooks/useIsMember';
import { useLoadIfMember } from '@/hooks/useLoadIfMember';
import { useUser } from '@/hooks/useUser';
import { useVisitNumber } from '@/hooks/useVisitNumber';
import { useTranslation } from '@/i18n/translate';
import { qelusersalutation } from '@/styles/home';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { pickGreeting, rememberLeaveTime } from './greeting';

/**
 * Kept outside the component so that the same object is passed on each render.
 */
const callbacks = { onBackground: () => void rememberLeaveTime() };

/** The greeting, which varies. */
export const QELUserSalutation = () => {
  const { theme } = useTheme();
  const styles = qelusersalutation(theme);
  const { t } = useTranslation();
  const isMember = useIsMember();
  const firstName = useAppSelector(({ cartReducer }) => cartReducer.user.userDetails?.first_name);
  // A guest gets no name even if the store still holds one. A member without a first name is
  // greeted like a guest here, since undefined and '' are both falsy.
  const name = isMember ? firstName : '';
  const [phrase, setPhrase] = useState('');
  useAppState(callbacks);

  const visit = useVisitNumber();
  // A visit number of 0 picks nothing. Membership is a dependency because guests and members have
  // separate lists of phrases. The cleanup marks the run as outdated, so a slow answer cannot
  // overwrite the phrase of a newer one.
  useEffect(() => {
    if (!visit) return;
    let isCurrent = true;
    void pickGreeting(isMember).then((text) => isCurrent && setPhrase(text));
    return () => {
      isCurrent = false;
    };
  }, [visit, isMember]);

  // the name, or the phone number for the checkout, may have changed on another phone
  useLoadIfMember(useUser().getLoggedInUserContactInfo);

  const welcome = t('salutation.welcomeText');
  // The label joins both lines so that a screen reader speaks them as one element.
  return (
    <View
      accessible
      role="group"
      aria-label={`${name ? `${welcome}, ${name}` : welcome}! ${phrase}`}
      style={[styles.salutationContent, !!name && styles.ofMember]}
      testID={tID('qelusersalutation/displaySalutationText')}
    >
      <QELText quantum={!!name} privacy="mask" style={styles.salutationTextStyle}>
        {name ? `${welcome}, ${name}!` : `${welcome}!`}
      </QELText>
      <QELText style={styles.salutationTextStyle}>{phrase}</QELText>
    </View>
  );
};
