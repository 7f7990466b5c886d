/*
 * Renders the card that introduces a group order, using values that `groupView` has already worked
 * out. Below the title stands either a text about waiting for members or the limits of the order.
 */
import { View } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { useTranslation } from '@/i18n/translate';
import { groupStyles } from '@/styles/group';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import type { GroupView } from './groupView';

interface Props {
  group: GroupView;
  /**
   * Called on a press of the invite button, which only a host sees.
   */
  onInvite: () => void;
}

/** The card above a group's cart: its host, deadline, and a button to invite people. */
export const QELGroupMemberInvite = ({ group, onInvite }: Props) => {
  const { theme } = useTheme();
  const styles = groupStyles(theme);
  const { t } = useTranslation();
  // `hasNoMembers` can be true only for a host, so other members get the limits even if nobody
  // else is there. The `!!` turns an empty text into `false`, since React Native does not accept a
  // bare string inside a `View`.
  return (
    <View style={styles.card} testID={tID('groupEmpty-cart')}>
      <View style={styles.cardTexts}>
        <QELText style={styles.strong} accessibilityRole="header">
          {t('groupOrder.orderInfo', { title: group.name })}
        </QELText>
        {group.hasNoMembers ? (
          <QELText style={styles.small}>{t('groupOrder.waitingText')}</QELText>
        ) : (
          !!group.limits && <QELText style={[styles.small, group.isLate && styles.late]}>{group.limits}</QELText>
        )}
      </View>
      {group.isHost && (
        <QELButton kind="second" title={t('groupOrder.invite')} onPress={onInvite} containerStyle={styles.invite} />
      )}
    </View>
  );
};
