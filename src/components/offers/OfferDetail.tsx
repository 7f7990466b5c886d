/*
 * Lays out one reward or deal in a prompt: its cost or its picture and badge at the top, then the
 * expiry date of a deal, a message, the buttons, the description and the tax note. The caller
 * chooses between two forms. With `buttons` they are drawn in the body, above the description, and
 * the prompt gets none of its own; without them the prompt has a single button that closes the
 * sheet.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { offerSheetStyles } from '@/styles/offers';
import { useTheme } from '@/theme/ThemeProvider';
import { expiryTime } from '@/utils/dates';
import { getBadgeName } from '@/utils/loyaltyBadges';
import { tID } from '@/utils/testId';
import { Picture } from '../Picture';
import { Prompt } from '../Prompt';
import { type ButtonProps, QELButton } from '../QELButton';
import { QELPdpBadge } from '../QELPdpBadge';
import { QELText } from '../QELText';
import { ExpandableText } from './ExpandableText';
import { RewardCostBadge } from './RewardCostBadge';
import type { RewardOrDeal } from './shownOffers';

interface Props {
  offer: RewardOrDeal;
  /**
   * Shown above the buttons; an empty text leaves no gap, as it is skipped like a missing one.
   */
  message?: string;
  /** The buttons for using it; without any, the sheet only describes it. */
  buttons?: readonly ButtonProps[];
  onClose: () => void;
  /**
   * Without `more` the link in the description gets a default ID, while the message simply has
   * none.
   */
  testIDs?: { message?: string; more?: string };
}

/** Describes a reward or deal and how to use it. */
export const OfferDetail = ({ offer, message, buttons, onClose, testIDs }: Props) => {
  const { theme } = useTheme();
  const styles = offerSheetStyles(theme);
  const { t } = useTranslation();
  // Use this shortcut only for fields that both kinds share. Checking `offer.kind` narrows
  // `offer.card` but not this constant, which is why points, badge and expiry date are read
  // through `offer` below.
  const { card } = offer;
  // `view` and `taxes` belong to elements placed here; what remains, `title` and `close`, goes to
  // the prompt as it is.
  const { view, taxes, ...promptTestIDs } = offerTestIDs[offer.kind];
  // Used only if `buttons` is undefined. An empty array counts as given, so it would remove this
  // button too.
  const back: ButtonProps = {
    title: t('Rewards.goBackTxt'),
    onPress: onClose,
    testID: tID('qeldealdetailmodal/goBack'),
  };
  // The titles of `buttons` serve as React keys, so they must differ within one sheet.
  return (
    <Prompt
      mark={
        offer.kind === 'rewards' ? (
          <RewardCostBadge points={offer.card.points} />
        ) : (
          <>
            <Picture uri={card.dealIcon} isDish style={styles.picture} />
            <QELPdpBadge text={getBadgeName(offer.card.badge)} viewStyle={styles.badge} />
          </>
        )
      }
      title={card.dealTitle}
      onClose={onClose}
      testIDs={promptTestIDs}
      buttons={buttons ? [] : [back]}
      testID={view}
    >
      {offer.kind === 'deals' && !!offer.card.expiryDate && (
        <QELText style={styles.small} testID={tID('qeldealdetailmodal/expires')}>
          {t('dealsPage.expiryDate', { expirydate: expiryTime(offer.card.expiryDate) })}
        </QELText>
      )}
      {!!message && (
        <QELText style={styles.description} testID={testIDs?.message}>
          {message}
        </QELText>
      )}
      {buttons && (
        <View style={styles.buttons}>
          {buttons.map((button) => (
            <QELButton key={button.title} {...button} />
          ))}
        </View>
      )}
      <ExpandableText testIDs={{ more: testIDs?.more ?? tID('qelrewarddetailmodal/show-less-more') }}>
        {card.description}
      </ExpandableText>
      <QELText style={styles.small} testID={taxes}>
        {t('loyaltyRewardsPage.taxesMayApply')}
      </QELText>
    </Prompt>
  );
};

const offerTestIDs = {
  rewards: {
    view: tID('qelrewarddetailmodal/view'),
    title: tID('qelrewarddetailmodal/userewardtitle'),
    close: tID('qelrewarddetailmodal/close'),
    taxes: tID('qelrewarddetailmodal/taxes-and-fees-apply'),
  },
  deals: {
    view: tID('qeldealdetailmodal/view'),
    title: tID('qeldealdetailmodal/usedealtitle'),
    close: tID('qeldealdetailmodal/close'),
    taxes: tID('qelbankedrewardspaymodal/taxes-and-fees-apply'),
  },
};
