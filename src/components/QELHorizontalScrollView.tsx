import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { headerStyles } from '@/styles/headers';
import { useTheme } from '@/theme/ThemeProvider';
import { tID } from '@/utils/testId';
import { Choice } from './Choice';
import { QELText } from './QELText';

interface Tab {
  TabTitle: string;
  accessibilityLabel?: string;
  Component: ReactNode;
}

interface Props {
  QELTabsName: readonly Tab[];
  /** The tab that is shown whenever the screen is come to. */
  initialPage: number;
}

/** A strip of tabs above the chosen one's page. Only that page is there; it starts anew each time it is chosen. */
export const QELHorizontalScrollView = ({ QELTabsName: tabs, initialPage }: Props) => {
  const { theme } = useTheme();
  const styles = headerStyles(theme);
  const [chosen, setChosen] = useState(initialPage);
  useFocusEffect(useCallback(() => setChosen(initialPage), [initialPage]));

  const choose = (index: number) => {
    Keyboard.dismiss();
    setChosen(index);
  };

  return (
    <>
      <View role="tablist" style={styles.tabs} testID={tID('qeltoggle')}>
        {tabs.map(({ TabTitle, accessibilityLabel }, index) => (
          <Choice
            key={TabTitle}
            role="tab"
            isOn={index === chosen}
            accessibilityLabel={accessibilityLabel || TabTitle}
            onPress={() => choose(index)}
            style={styles.tab}
            testID={tID(`qelstoresearchitem/${TabTitle}`)}
          >
            <QELText style={[styles.tabTitle, index === chosen && styles.tabTitleChosen]}>{TabTitle}</QELText>
            <View style={[styles.underline, index === chosen && styles.underlineChosen]} />
          </Choice>
        ))}
      </View>
      {tabs[chosen]?.Component}
    </>
  );
};
