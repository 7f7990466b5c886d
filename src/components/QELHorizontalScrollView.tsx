import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { TabbedView, type TabEntry } from './TabbedView';

interface Props {
  QELTabsName: readonly TabEntry[];
  /** The tab to start with at each visit. */
  initialPage: number;
}

/** The tabs of a screen, which starts with the same tab at each visit. */
export const QELHorizontalScrollView = ({ QELTabsName: tabs, initialPage }: Props) => {
  const [chosen, setChosen] = useState(initialPage);
  useFocusEffect(useCallback(() => setChosen(initialPage), [initialPage]));
  return <TabbedView tabs={tabs} chosen={chosen} onChoose={setChosen} />;
};
