import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { type Tab, TabPages } from './TabPages';

interface Props {
  QELTabsName: readonly Tab[];
  /** The tab that is shown whenever the screen is come to. */
  initialPage: number;
}

/** Tabs of a screen that begins with the same one at each visit. */
export const QELHorizontalScrollView = ({ QELTabsName: tabs, initialPage }: Props) => {
  const [chosen, setChosen] = useState(initialPage);
  useFocusEffect(useCallback(() => setChosen(initialPage), [initialPage]));
  return <TabPages tabs={tabs} chosen={chosen} onChoose={setChosen} />;
};
