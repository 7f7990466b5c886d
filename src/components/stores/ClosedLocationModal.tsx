/*
 * Fills a Prompt with texts, two buttons and a close handler, and keeps no state of its own. The
 * caller's handlers are passed on unchanged, so closing the prompt or moving to another screen is
 * up to them. Texts that are not given fall back to the closed-restaurant wording.
 */
import { useTranslation } from '@/i18n/translate';
import type { IconName } from '@/icons/iconName';
import type { ClickKey } from '@/services/clickNames';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';
import { Prompt, titleAndClickName } from '../Prompt';

interface Props {
  onOrderForLaterClick: () => void;
  /**
   * Without this handler the second button is still in the list, with no onPress.
   */
  onFindLocationClick?: () => void;
  onCloseSignUpRequiredModal?: () => void;
  /**
   * An empty text counts as missing here and gives the default title.
   */
  titleText?: string;
  /** Undefined for no second line; an empty text for the default one. */
  subText?: string;
  /**
   * A key rather than finished text, because titleAndClickName derives both the button's title and
   * its click name from it.
   */
  firstButtonText?: ClickKey;
  secondButtonText?: ClickKey;
  iconName?: IconName;
}

/**
 * Says that the selected restaurant is closed and offers to order for later or to find another one. Other texts can
 * replace these.
 */
export const ClosedLocationModal = ({
  subText,
  iconName = 'warning',
  firstButtonText = 'modal.orderForLater',
  secondButtonText = 'modal.findNewLocation',
  ...props
}: Props) => {
  const { t } = useTranslation();
  return (
    <Prompt
      iconName={iconName}
      title={props.titleText || t('modal.thisLocationIsCurrentlyClosed')}
      message={subText === '' ? t('modal.selectDiffrentLocation') : subText}
      buttons={[
        {
          ...titleAndClickName(firstButtonText),
          onPress: props.onOrderForLaterClick,
          testID: tID('qelclosedlocationmodal/order_for_later'),
        },
        {
          ...titleAndClickName(secondButtonText),
          onPress: props.onFindLocationClick,
          testID: tID('qelclosedlocationmodal/find_new_location'),
        },
      ]}
      onClose={props.onCloseSignUpRequiredModal}
      screenName={eventsConstants.screenName.selectLocation}
      testID="closed_modal"
      testIDs={{
        title: tID('qelorderoverlay/THIS-LOCATION-IS-CURRENTLY-CLOSED'),
        message: tID('qelorderoverlay/select-Different-Locations'),
        close: tID('qelclosedlocationmodal/close-icon'),
      }}
    />
  );
};
