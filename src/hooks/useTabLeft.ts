import { type NavigationProp, useNavigation, useRoute } from '@react-navigation/native';
import { startTransition, useEffect, useRef } from 'react';

/** Tells a tab that somebody has gone to another one; whoever opens a screen above the tabs comes back to this. */
export const useTabLeft = (onLeft: () => void) => {
  const { key } = useRoute();
  const navigation = useNavigation<NavigationProp<Record<string, undefined>>>();
  const latest = useRef(onLeft);
  useEffect(() => {
    latest.current = onLeft;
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
