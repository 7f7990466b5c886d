import { Prompt, titleAndClickName } from '@/components/Prompt';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';
import { LinkRow } from '../LinkRow';

/** How to make the next taco: with its defaults, like an earlier one, or all like the first. */
export type TacoOption = 'scratch' | 'same' | { like: number };

interface Props {
  /** The index of the next taco. */
  index: number;
  onAnswer: (option: TacoOption) => void;
  onCloseModal: () => void;
}

/** Asks how to make the second or third taco of a pack. */
export const QELTacoOptionDrawerModal = ({ index, onAnswer, onCloseModal }: Props) => {
  const { t } = useTranslation();
  const isSecond = index === 1;
  return (
    <Prompt
      iconName="burrito-icon"
      title={t(isSecond ? 'tacos.tacos2Title' : 'tacos.tacos3Title')}
      buttons={[
        {
          ...titleAndClickName('tacos.btnBuildFromScratch'),
          onPress: () => onAnswer('scratch'),
          testID: tID(`buildFromScratch_${index + 1}Taco`),
        },
        {
          ...titleAndClickName('tacos.btnDuplictateTaco1'),
          onPress: () => onAnswer({ like: 0 }),
        },
        ...(isSecond
          ? []
          : [
              {
                ...titleAndClickName('tacos.btnDuplictateTaco2'),
                kind: 'second' as const,
                onPress: () => onAnswer({ like: 1 }),
              },
            ]),
      ]}
      below={
        isSecond && (
          <LinkRow text="tacos.tacoSubMessage" onPress={() => onAnswer('same')} testID={tID('tacos/makeAllSame')} />
        )
      }
      onClose={onCloseModal}
      screenName={eventsConstants.screenName.pdp}
      testIDs={{ close: tID(`closeIcon_${index + 1}Taco`) }}
    />
  );
};
