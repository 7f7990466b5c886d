import { createContext, type PropsWithChildren, useContext, useState } from 'react';
import { type Theme, theme } from './theme';

interface ThemeAccess {
  theme: Theme;
  /** Goes back to the theme that the provider was given. */
  defaultTheme: () => void;
}

export const ThemeContext = createContext<ThemeAccess>({ theme, defaultTheme: () => {} });

/** Holds the theme that it is first given; a later one only counts once `defaultTheme` is called. */
export const ThemeProvider = ({ brandTheme, children }: PropsWithChildren<{ brandTheme: Theme }>) => {
  const [held, setHeld] = useState(brandTheme);
  return <ThemeContext value={{ theme: held, defaultTheme: () => setHeld(brandTheme) }}>{children}</ThemeContext>;
};

export const useTheme = () => useContext(ThemeContext);
