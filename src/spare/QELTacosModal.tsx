/** Built and tested, but used by nothing yet. Not part of the app's bundle. */

import { Prompt } from '@/components/Prompt';
import { LinkRow } from '@/screens/product/LinkRow';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';
import { useTranslation } from './translate';

/**
 * The modal holds no state. The callbacks go to Prompt as they are, and this component does not
 * add an onClose call after a choice, so keep that in mind when wiring the caller.
 */
interface Props {
  changeToBuildFromScratch: () => void;
  duplicate: () => void;
  onClose: () => void;
}

/** Asks whether the second taco is a copy of the first. */
export const QELTacosModal = ({ changeToBuildFromScratch, duplicate, onClose }: Props) => {
  const { t } = useTranslation();
  // The titles are translated, while the `click` names are fixed English strings. They therefore
  // stay the same in each language and have to be edited separately from the texts.
  return (
    <Prompt
      iconName="burrito-icon"
      title={t('menu.tacosTitle')}
      buttons={[
        {
          title: t('menu.buildFromScratch'),
          click: 'Build from Scratch',
          onPress: changeToBuildFromScratch,
          testID: tID('qeltacosmodal/buildFromScratch'),
        },
        {
          title: t('menu.duplicateTaco'),
          click: 'Duplicate Taco #1',
          onPress: duplicate,
          testID: tID('qeltacosmodal/TduplicateTaco'),
        },
      ]}
      below={<LinkRow text="tacos.tacoSubMessage" onPress={() => {}} testID={tID('qeltacosmodal/tacoSubMessage')} />}
      onClose={onClose}
      screenName={eventsConstants.screenName.pdp}
      testIDs={{ title: tID('qeltacosmodal/tacosTitle'), close: tID('qeltacosmodal/close-button') }}
    />
  );
};
