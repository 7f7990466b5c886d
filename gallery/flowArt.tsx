import { View } from 'react-native';
import * as empty from '@/art/empty';
import * as emptyMarks from '@/art/emptyMarks';
import * as marks from '@/art/marks';
import * as marksMoney from '@/art/marksMoney';
import * as marksSigns from '@/art/marksSigns';
import * as onboarding from '@/art/onboarding';
import * as payment from '@/art/payment';
import * as places from '@/art/places';
import * as statusApp from '@/art/statusApp';
import * as statusMarks from '@/art/statusMarks';
import * as statusOrder from '@/art/statusOrder';
import * as statusSteps from '@/art/statusSteps';
import * as statusWords from '@/art/statusWords';
import type { Drawing } from '@/icons/drawing';
import { IconDrawing } from '@/icons/IconDrawing';
import { qelmodalcontentstyles } from '@/styles/modals';
import { useTheme } from '@/theme/ThemeProvider';
import { Piece } from './Piece';

export const drawingsOf = (family: Record<string, unknown>) =>
  Object.entries(family).filter(
    (entry): entry is [string, Drawing] => !!entry[1] && typeof entry[1] === 'object' && 'shapes' in entry[1],
  );

/** Drawings side by side, of one size or each of its own, on the ground where they stand. */
export const Family = ({ of, size, ground }: { of: Record<string, unknown>; size?: number; ground?: string }) => {
  const { theme } = useTheme();
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginHorizontal: -12, backgroundColor: ground }}>
      {drawingsOf(of).map(([name, drawing]) => (
        <Piece key={name} name={name}>
          <IconDrawing drawing={drawing} width={size} height={size} fill={theme.colors.brand.background} />
        </Piece>
      ))}
    </View>
  );
};

/** Marks on the disc at the head of a prompt. */
const PromptMarks = ({ of }: { of: Record<string, unknown> }) => {
  const { theme } = useTheme();
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 12, backgroundColor: theme.colors.white }}>
      {drawingsOf(of).map(([name, drawing]) => (
        <Piece key={name} name={name}>
          <View style={qelmodalcontentstyles(theme).modalIconStyle}>
            <IconDrawing drawing={drawing} width={36} height={36} fill={theme.favoriteIcon.active} />
          </View>
        </Piece>
      ))}
    </View>
  );
};

/** One of the grounds that the state of an order lies on. */
const banner = '#9CA023';

/** The drawings of states, prompts, payment, empty lists and the first steps. */
export const FlowArtPage = () => {
  const { theme } = useTheme();
  return (
    <>
      <Family of={statusApp} size={160} />
      <Family of={empty} size={160} />
      <Family of={statusMarks} size={75} />
      <Family of={emptyMarks} size={75} />
      <Family of={statusOrder} size={100} />
      <Family of={statusSteps} ground={banner} />
      <Family of={statusWords} ground={banner} />
      <Family of={onboarding} />
      {[marks, marksSigns, marksMoney, places].map((family) => (
        <PromptMarks key={Object.keys(family).join()} of={family} />
      ))}
      <Family of={payment} ground={theme.colors.white} />
    </>
  );
};
