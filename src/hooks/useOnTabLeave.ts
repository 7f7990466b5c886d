import { type NavigationProp, useNavigation, useRoute } from '@react-navigation/native';
import { startTransition, useEffect, useRef } from 'react';

/** Calls `onLeave` when the user switches to another tab. A screen that opens above the tabs does not count. */
export const useOnTabLeave = (onLeave: () => void) => {
  const { key } = useRoute();
  const navigation = useNavigation<NavigationProp<Record<string, undefined>>>();
  const latest = useRef(onLeave);
  useEffect(() => {
    latest.current = onLeave;
  });
  useEffect(
    () =>
      navigation.addListener('blur', () => {
        const { routes, index } = navigation.getState();
        if (routes[index]?.key !== key) startTransition(() => latest.current());
      }),
    [navigation, key],
  );
};
