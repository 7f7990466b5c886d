/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { useState } from 'react';
import { Prompt, titleAndClickName } from '@/components/Prompt';
import { serviceConstants } from '@/config/serviceConstants';
import { type TextKey, useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';

interface Props {
  /** Why the cart cannot be ordered: a result code, or the restaurant's own state. */
  validateCartErrorCode?: string;
  /** The service's message for a restaurant that has closed for good. */
  message?: string;
  onFindLocationClick: () => void;
  closeModal?: () => void;
}

/** Says that the cart's restaurant takes no orders, and offers to find another. */
export const StoreClosedModal = ({ validateCartErrorCode = '', message, ...props }: Props) => {
  const { t } = useTranslation();
  // the reason can disappear from the state while the sheet is open
  const [title] = useState(() => {
    if (validateCartErrorCode === errorDetails.PERMANENTLY_CLOSED && message) return message;
    const key = titles[validateCartErrorCode];
    return key ? t(key) : '';
  });
  return (
    <Prompt
      iconName="warning"
      title={title}
      message={t('modal.pleaseSelectDifferentLocation')}
      buttons={[
        {
          ...titleAndClickName('modal.findNewLocation'),
          onPress: props.onFindLocationClick,
          testID: 'find_new_location',
        },
      ]}
      onClose={props.closeModal}
      screenName={eventsConstants.screenName.storeClosePickup}
      testID="closed_modal"
    />
  );
};

const { errorDetails, listItem } = serviceConstants;

const titles: Partial<Record<string, TextKey>> = {
  [errorDetails.PERMANENTLY_CLOSED]: 'modal.thisLocationIsPermanentlyClosed',
  [errorDetails.TEMPORARILY_CLOSED]: 'modal.thisLocationIsTemporarilyClosed',
  [listItem.temporarilyClosed]: 'modal.thisLocationIsTemporarilyClosed',
};
