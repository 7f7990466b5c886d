import { useNavigation } from '@react-navigation/native';
import { startTransition, useEffect, useState } from 'react';

/** Whether the screen is in front, told once it is drawn: what a visit begins with never delays the answer to the press. */
export const useIsSeen = () => {
  const navigation = useNavigation();
  const [isSeen, setSeen] = useState(navigation.isFocused);
  useEffect(() => {
    const look = () => startTransition(() => setSeen(navigation.isFocused()));
    look();
    const ends = [navigation.addListener('focus', look), navigation.addListener('blur', look)];
    return () => {
      for (const end of ends) end();
    };
  }, [navigation]);
  return isSeen;
};
