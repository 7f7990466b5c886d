/*
 * Puts a title and a link-like button beside a picture. The card borrows the stylesheet of the
 * recent dishes, so a change to those styles shows in both places. What a press does is up to the
 * parent.
 */
import { View } from 'react-native';
import { Picture } from '@/components/Picture';
import { QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { qelrecentordersstyle } from '@/styles/home';
import { useTheme } from '@/theme/ThemeProvider';
import type { GroupOrderModule } from '@/types/content';
import { tID } from '@/utils/testId';

/** Invites the user to start a group order. */
export const QELGroupOrder = ({
  item,
  onClickArticleBtn,
}: {
  /**
   * Just the first entry of ctas counts. Without a text there the button is left out, and
   * onClickArticleBtn can then not be reached.
   */
  item: GroupOrderModule;
  onClickArticleBtn: () => void;
}) => {
  const { theme } = useTheme();
  // The extra style `alone` is what sets this card apart from those in the carousel of recent
  // dishes, which use `card` without it.
  const styles = qelrecentordersstyle(theme);
  return (
    <View style={[styles.card, styles.alone]}>
      <View style={styles.texts}>
        <QELText
          accessibilityRole="header"
          numberOfLines={3}
          style={styles.name}
          testID={tID('qelrecentreordercard/title')}
        >
          {item.title}
        </QELText>
        {!!item.ctas[0]?.text && (
          <QELButton
            kind="link"
            title={item.ctas[0].text}
            onPress={onClickArticleBtn}
            containerStyle={styles.textLink}
            titleStyle={styles.textLinkTitle}
            testID={tID('qelgrouporder/groupOrder')}
          />
        )}
      </View>
      <Picture uri={item.image.file.url} style={styles.picture} />
    </View>
  );
};
