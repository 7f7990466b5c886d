/*
 * Lays out a page as a top navigation, a scrolling middle and an optional foot. The title and the
 * test ids of the navigation pass through unchanged, while the arrow is wired here to the back
 * handler from useNavigations, so callers don't supply one.
 */
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { BottomInset } from '@/components/BottomInset';
import { QELTopNavigation, type TopNavigationProps } from '@/components/QELTopNavigation';
import { useNavigations } from '@/hooks/useNavigations';
import { programmeStyles } from '@/styles/programme';
import { useTheme } from '@/theme/ThemeProvider';

interface Props extends Pick<TopNavigationProps, 'title' | 'testIDs'> {
  children: ReactNode;
  /** Stays visible below the text. */
  foot?: ReactNode;
  testID?: string;
}

/** A page of text with a back button. */
export const ProgrammePage = ({ children, foot, testID, ...head }: Props) => {
  const { theme } = useTheme();
  const styles = programmeStyles(theme);
  const { backHandler } = useNavigations();
  // The foot is a sibling of the scroll view, so it stays in place while the text moves. With a
  // foot the page adds no BottomInset, so a foot that needs the inset has to bring its own.
  return (
    <View style={styles.page} testID={testID}>
      <QELTopNavigation {...head} leftIcon="arrow-left" onIconClick={backHandler} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {children}
        {!foot && <BottomInset />}
      </ScrollView>
      {foot}
    </View>
  );
};
