/*
 * Provides the messages for an empty favourites list and an empty list of recent orders. Both
 * wrappers only supply texts, an icon and ids to one shared component, which checks membership and
 * picks the matching half. Members see a title and a message, guests a title and a sign-up button.
 */
import { MessagePanel } from '@/components/MessagePanel';
import { navigate } from '@/hooks/rootNavigation';
import { useIsMember } from '@/hooks/useIsMember';
import { type TextKey, useTranslation } from '@/i18n/translate';
import { analyticsClick } from '@/services/analytics';
import { type ClickKey, clickName } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';

interface Texts {
  iconName: 'fav-heart-item' | 'empty-recent';
  member: { title: TextKey; message: TextKey };
  /**
   * The button's key serves twice, for the translated label and for the click name in analytics,
   * so it must be valid for both.
   */
  guest: { title: TextKey; button: ClickKey };
  /** The screen name for analytics. */
  screenName: string;
  /**
   * Optional, since the list of recent orders sets none for its panel.
   */
  testID?: string;
  testIDs: { title: string; message: string };
}

/** Members read how to fill the list, guests are asked to sign up. */
const EmptyList = ({ iconName, member, guest, screenName, ...props }: Texts) => {
  const { t } = useTranslation();
  const isMember = useIsMember();
  // Only guests can reach this, because members get no button. The route carries the menu tab as
  // the place to return to, for both lists.
  const signUp = () => {
    navigate('QELSignUp', { returnTo: { tab: 'menu' } });
    analyticsClick(clickName(guest.button), screenName);
  };
  return (
    <MessagePanel
      iconName={iconName}
      title={t(isMember ? member.title : guest.title)}
      message={isMember ? t(member.message) : undefined}
      button={isMember ? undefined : { title: t(guest.button), onPress: signUp, testID: tID('SignUpButton') }}
      testID={props.testID}
      testIDs={props.testIDs}
    />
  );
};

export const QELEmptyContent = () => (
  <EmptyList
    iconName="fav-heart-item"
    member={{ title: 'emptyFav.isLoginMessage', message: 'emptyFav.isLoginSubmessage' }}
    guest={{ title: 'emptyFav.isNotLoginMessage', button: 'emptyFav.signUpLabel' }}
    screenName={eventsConstants.screenName.menu}
    testID={tID('qelmenutabs/empty-content')}
    testIDs={{ title: tID('qelemptycontent/message'), message: tID('qelemptycontent/subMessage') }}
  />
);

/**
 * Reports clicks under the recent menu's screen name, whereas the favourites use the general menu
 * name.
 */
export const QELEmptyRecent = () => (
  <EmptyList
    iconName="empty-recent"
    member={{ title: 'emptyRecent.isLoginMessage', message: 'emptyRecent.isLoginSubmessage' }}
    guest={{ title: 'emptyRecent.isNotLoginMessage', button: 'emptyRecent.signUpLabel' }}
    screenName={eventsConstants.screenName.recentMenu}
    testIDs={{ title: tID('qelemptyrecent/Message'), message: tID('qelemptyrecent/SubMessage') }}
  />
);
