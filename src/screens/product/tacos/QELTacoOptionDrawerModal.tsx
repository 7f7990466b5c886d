import { Prompt, titled } from '@/components/Prompt';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { tID } from '@/utils/testId';
import { Link } from '../ProductLinks';

/** How to make the next taco: with its defaults, like an earlier one, or all like the first. */
export type Making = 'scratch' | 'same' | { like: number };

interface Props {
  /** The index of the next taco. */
  taco: number;
  onAnswer: (making: Making) => void;
  onCloseModal: () => void;
}

/** Asks how to make the second or third taco of a pack. */
export const QELTacoOptionDrawerModal = ({ taco, onAnswer, onCloseModal }: Props) => {
  const { t } = useTranslation();
  const isSecond = taco === 1;
  return (
    <Prompt
      iconName="burrito-icon"
      title={t(isSecond ? 'tacos.tacos2Title' : 'tacos.tacos3Title')}
      buttons={[
        {
          ...titled('tacos.btnBuildFromScratch'),
          onPress: () => onAnswer('scratch'),
          testID: tID(`buildFromScratch_${taco + 1}Taco`),
        },
        {
          ...titled('tacos.btnDuplictateTaco1'),
          onPress: () => onAnswer({ like: 0 }),
        },
        ...(isSecond
          ? []
          : [
              {
                ...titled('tacos.btnDuplictateTaco2'),
                kind: 'second' as const,
                onPress: () => onAnswer({ like: 1 }),
              },
            ]),
      ]}
      below={
        isSecond && (
          <Link text="tacos.tacoSubMessage" onPress={() => onAnswer('same')} testID={tID('tacos/makeAllSame')} />
        )
      }
      onClose={onCloseModal}
      screenName={eventsConstants.screenName.pdp}
      closeTestID={tID(`closeIcon_${taco + 1}Taco`)}
    />
  );
};
