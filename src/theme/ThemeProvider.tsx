import { createContext, type PropsWithChildren, useContext, useState } from 'react';
import { type Theme, theme } from './theme';

interface ThemeAccess {
  theme: Theme;
  /** Takes over a new `brandTheme`. */
  defaultTheme: () => void;
}

export const ThemeContext = createContext<ThemeAccess>({ theme, defaultTheme: () => {} });

/** Keeps its first `brandTheme` until `defaultTheme` is called. */
export const ThemeProvider = ({ brandTheme, children }: PropsWithChildren<{ brandTheme: Theme }>) => {
  const [held, setHeld] = useState(brandTheme);
  return <ThemeContext value={{ theme: held, defaultTheme: () => setHeld(brandTheme) }}>{children}</ThemeContext>;
};

export const useTheme = () => useContext(ThemeContext);
