/*
 * Lays out a full page with a drawing, a title and the caller's content in a scroll view, and
 * keeps the buttons below it, outside the scrolling part, so that they stay in reach when the text
 * is long. The brand picks the set of drawings and the caller picks the scene by name. While the
 * page has focus, the back button does nothing.
 */
import { useFocusEffect } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type ButtonProps, QELButton } from '@/components/QELButton';
import { QELText } from '@/components/QELText';
import { checkAppBrandName } from '@/config/brand';
import { IconDrawing } from '@/icons/IconDrawing';
import { onBackButton } from '@/platform/backButton';
import { qelmessageoverlay } from '@/styles/onboarding';
import { useTheme } from '@/theme/ThemeProvider';
import { grillScenes } from './grillScenes';
import { smoothieScenes } from './smoothieScenes';

interface Props {
  /**
   * Only names found in both sets are accepted, so a scene drawn for just one brand fails to
   * compile when a page asks for it.
   */
  picture: keyof typeof grillScenes & keyof typeof smoothieScenes;
  title: string;
  children: ReactNode;
  button: ButtonProps;
  /** The button for declining. */
  skip?: ButtonProps;
  testID?: string;
  testIDs?: { title?: string };
}

/**
 * Defined outside the component so that its identity stays the same; useFocusEffect would run a
 * new function again after each render.
 */
const disableBackButton = () => onBackButton(() => true);

/** A full page for new members. The back button is disabled, because the steps before it are complete. */
export const QELMessageOverlay = ({ picture, title, children, button, skip, testID, testIDs }: Props) => {
  const { theme } = useTheme();
  const styles = qelmessageoverlay(theme);
  const { bottom } = useSafeAreaInsets();
  useFocusEffect(disableBackButton);
  // Each brand other than doviks gets the smoothie scenes.
  const scenes = checkAppBrandName('doviks') ? grillScenes : smoothieScenes;
  return (
    <View style={styles.mainContainer} testID={testID}>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <View style={styles.iconContainer}>
          <IconDrawing drawing={scenes[picture]} style={styles.fill} />
        </View>
        <View style={styles.texts}>
          <QELText accessibilityRole="header" style={styles.titleTextStyle} testID={testIDs?.title}>
            {title}
          </QELText>
          {children}
        </View>
      </ScrollView>
      <View style={[styles.buttonContainer, { paddingBottom: bottom + 12 }]}>
        <QELButton {...button} />
        {skip ? <QELButton {...skip} kind="link" /> : <View style={styles.noSkip} />}
      </View>
    </View>
  );
};
