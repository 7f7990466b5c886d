/*
 * Shares one theme with the components below it through a React context, and lets them ask for the
 * latest `brandTheme` through `defaultTheme`.
 */
import { createContext, type PropsWithChildren, useContext, useState } from 'react';
import { type Theme, theme } from './theme';

interface ThemeAccess {
  theme: Theme;
  /** Takes over a new `brandTheme`. */
  defaultTheme: () => void;
}

/**
 * With no provider above, `useTheme` returns this default, whose `defaultTheme` does nothing.
 */
export const ThemeContext = createContext<ThemeAccess>({ theme, defaultTheme: () => {} });

/** Keeps its first `brandTheme` until `defaultTheme` is called. */
export const ThemeProvider = ({ brandTheme, children }: PropsWithChildren<{ brandTheme: Theme }>) => {
  const [currentTheme, setCurrentTheme] = useState(brandTheme);
  return (
    <ThemeContext value={{ theme: currentTheme, defaultTheme: () => setCurrentTheme(brandTheme) }}>
      {children}
    </ThemeContext>
  );
};

export const useTheme = () => useContext(ThemeContext);
