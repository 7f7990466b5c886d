/*
 * Renders one carousel for each row of a small table, so that different lengths and card widths
 * can be compared. The cards' items are plain strings made from the heading and a running number.
 */
import { View } from 'react-native';
import { Carousel } from '@/components/Carousel';
import { QELText } from '@/components/QELText';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import { Example } from './Example';

const Card = ({ name }: { name: string }) => {
  const { theme } = useTheme();
  const { card, cardCorner } = look(theme);
  return (
    <View style={{ height: 140, padding: 16, borderRadius: cardCorner, backgroundColor: card }}>
      <QELText>{name}</QELText>
    </View>
  );
};

/**
 * Heading, number of cards and card width. The first row gives `Recents 1` to `Recents 5` under
 * the label `5 of 320`. The numbering keeps the items of a carousel distinct, which matters
 * because the item itself is the key.
 */
const rows = [
  ['Recents', 5, 320],
  ['Popular picks', 3, 164],
  ['Deals', 50, 325],
  ['Rewards', 2, 164],
] as const;

/** Carousels with few, many, narrow and wide cards. */
export const CarouselPage = () => (
  <View style={{ marginHorizontal: -20, gap: 24 }}>
    {rows.map(([heading, length, itemWidth]) => (
      <Example key={heading} name={`${length} of ${itemWidth}`}>
        <Carousel
          heading={heading}
          items={Array.from({ length }, (_, index) => `${heading} ${index + 1}`)}
          keyOf={String}
          itemWidth={itemWidth}
          link={{ text: 'View All', onPress: () => {} }}
        >
          {(name) => <Card name={name} />}
        </Carousel>
      </Example>
    ))}
  </View>
);
