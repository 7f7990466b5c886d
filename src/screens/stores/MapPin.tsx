/*
 * Chooses the look of a map marker from three facts: selection, the number of restaurants and the
 * favourite. Selection is tested first and the number second, so a selected favourite gets the
 * brand's pin, and a group shows its number even if it is saved.
 */
import { View } from 'react-native';
import { QELText } from '@/components/QELText';
import { checkAppBrandName } from '@/config/brand';
import type { Drawing } from '@/icons/drawing';
import { IconDrawing } from '@/icons/IconDrawing';
import { look } from '@/styles/look';
import { mapStyles } from '@/styles/map';
import { useTheme } from '@/theme/ThemeProvider';

interface Props {
  /** The number of restaurants at this place. */
  count: number;
  isSelected: boolean;
  /** It is the member's favourite. */
  isSaved: boolean;
}

/** The marker of one or several restaurants. */
export const MapPin = ({ count, isSelected, isSaved }: Props) => {
  const { theme } = useTheme();
  const styles = mapStyles(theme);
  const isGrill = checkAppBrandName('doviks');
  // The pin stands for one restaurant and the label for the rest: a count of 3 gives "+2", a count
  // of 1 no label.
  if (isSelected)
    return (
      <>
        <IconDrawing drawing={isGrill ? grillPin : smoothiePin} />
        {count > 1 && <QELText style={styles.others}>{`+${count - 1}`}</QELText>}
      </>
    );
  if (count > 1) return <QELText style={styles.group}>{count}</QELText>;
  return isSaved ? <IconDrawing drawing={heart} fill={look(theme).sign} /> : <View style={styles.one} />;
};

/**
 * Shared by both brands' pins. Its tip is at 28,68, the bottom middle of the 56 by 70 box, so a
 * change of either has to keep them aligned.
 */
const PIN = 'M28 68C20 56 4 44 4 27A24 24 0 0 1 52 27C52 44 36 56 28 68Z';
const FLAME = 'M28 13C29 19 38 22 38 31A10 10 0 0 1 18 31C18 27 20 25 22 23C23 25 24 26 25 26C24 21 26 17 28 13Z';

const smoothiePin: Drawing = {
  box: '0 0 56 70',
  size: [56, 70],
  shapes: [
    { d: PIN, fill: '#10725B' },
    { d: 'M28 20A7 7 0 0 1 28 34A7 7 0 0 1 28 20Z', fill: '#FFFFFF' },
  ],
};
const grillPin: Drawing = {
  box: '0 0 56 70',
  size: [56, 70],
  shapes: [
    { d: PIN, fill: '#242021' },
    { d: FLAME, fill: '#F5C65D' },
  ],
};
/**
 * A white disc of radius 13 lies under one of 11.5, which leaves a rim of 1.5. The second disc has
 * no fill of its own, unlike the other shapes; MapPin passes the theme's colour as fill.
 */
const heart: Drawing = {
  box: '0 0 26 26',
  size: [26, 26],
  shapes: [
    { d: 'M13 0A13 13 0 0 1 13 26A13 13 0 0 1 13 0Z', fill: '#FFFFFF' },
    { d: 'M13 1.5A11.5 11.5 0 0 1 13 24.5A11.5 11.5 0 0 1 13 1.5Z' },
    {
      d: 'M13 18.5C9 15.5 7.5 13.8 7.5 11.4A2.9 2.9 0 0 1 13 10A2.9 2.9 0 0 1 18.5 11.4C18.5 13.8 17 15.5 13 18.5Z',
      fill: '#FFFFFF',
    },
  ],
};
