/*
 * Collects the drawings used along the way from onboarding to an order's status. Most modules go
 * straight to `Drawings`, with a size where a common one is wanted and a ground where the drawing
 * needs a colour behind it. The four modules of marks go through `PromptMarks` instead, which
 * borrows the icon style of the real modals, so a change to that style shows here too.
 */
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
import { IconDrawing } from '@/icons/IconDrawing';
import { qelmodalcontentstyles } from '@/styles/modals';
import { useTheme } from '@/theme/ThemeProvider';
import { Drawings, drawingsOf } from './Drawings';
import { Example } from './Example';

/** Drawings as they appear at the top of a prompt. */
const PromptMarks = ({ of }: { of: Record<string, unknown> }) => {
  // Needed twice: the modal style is a function of the theme, and the marks are filled with the
  // brand's background colour.
  const { theme } = useTheme();
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 12, backgroundColor: theme.colors.white }}>
      {drawingsOf(of).map(([name, drawing]) => (
        <Example key={name} name={name}>
          <View style={qelmodalcontentstyles(theme).modalIconStyle}>
            <IconDrawing drawing={drawing} width={36} height={36} fill={theme.colors.brand.background} />
          </View>
        </Example>
      ))}
    </View>
  );
};

/** One of the colours behind an order's status. */
const banner = '#9CA023';

/** The drawings of order statuses, prompts, payment, empty lists and onboarding. */
export const FlowArtPage = () => {
  const { theme } = useTheme();
  // One `size` sets both width and height, so 160 means a box of 160 by 160; modules without it
  // keep each drawing's own measures. A module object has no name to use as a key, so the names of
  // its exports are joined instead, which stays unique while no two modules export the same names.
  return (
    <>
      <Drawings of={statusApp} size={160} />
      <Drawings of={empty} size={160} />
      <Drawings of={statusMarks} size={75} />
      <Drawings of={emptyMarks} size={75} />
      <Drawings of={statusOrder} size={100} />
      <Drawings of={statusSteps} ground={banner} />
      <Drawings of={statusWords} ground={banner} />
      <Drawings of={onboarding} />
      {[marks, marksSigns, marksMoney, places].map((module) => (
        <PromptMarks key={Object.keys(module).join()} of={module} />
      ))}
      <Drawings of={payment} ground={theme.colors.white} />
    </>
  );
};
