/*
 * Shows the spare components with sample values, then the spare icons and drawings. Icons are
 * grouped by brand and filtered by `isDrawing`. The drawings are split by whether they have a
 * `size`: those without one are drawn at 48, while the others join the art and the menu texture on
 * a coloured ground. Those three sources are spread into one object, so for equal names the later
 * one wins.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import type { Drawing, IconTable } from '@/icons/drawing';
import { IconDrawing } from '@/icons/IconDrawing';
import * as art from '@/spare/art';
import * as drawings from '@/spare/drawings';
import * as icons from '@/spare/icons';
import { OrderOverlayTabMenuTexture } from '@/spare/overlayStrip';
import { QELReferFriendToast } from '@/spare/QELReferFriendToast';
import { QELStoreEdit } from '@/spare/QELStoreEdit';
import { QELTextInputWithValidation } from '@/spare/QELTextInputWithValidation';
import { QELTimePicker } from '@/spare/QELTimePicker';
import { colorConstants } from '@/theme/palettes';
import { Drawings, drawingsOf } from './Drawings';
import { Example } from './Example';

/**
 * Tells drawings from the other entries an icon table can hold by their `shapes` field. As a type
 * guard on the whole name and value pair, it lets the `map` after the filter pass the value to
 * `IconDrawing` without a cast.
 */
const isDrawing = (entry: [string, IconTable[string]]): entry is [string, Drawing] => 'shapes' in entry[1];

/**
 * Keeps the text field's state in a component of its own, so typing does not render all the icons
 * and drawings again.
 */
const Components = () => {
  // The error is worked out from this value at each render: it shows while the field is empty,
  // goes with the first character and returns when the field is cleared.
  const [make, setMake] = useState('');
  return (
    <>
      <Example name="QELReferFriendToast">
        <View style={{ height: 140 }}>
          <QELReferFriendToast isShow />
        </View>
      </Example>
      <Example name="QELStoreEdit">
        <QELStoreEdit prefillAddress={'12 Alder Street, 4B\nLarkfield, NE 68001'} maxLines={2} onEditClick={() => {}} />
      </Example>
      <Example name="QELTextInputWithValidation">
        <QELTextInputWithValidation
          label="Make"
          value={make}
          onChangeText={setMake}
          error={make ? undefined : 'Please enter a make name.'}
        />
      </Example>
      <Example name="QELTimePicker">
        <QELTimePicker />
      </Example>
    </>
  );
};

/** The components, icons and drawings that the app does not use yet. */
export const SparePage = () => (
  <>
    <Components />
    {Object.entries(icons).map(([brand, table]) => (
      <View key={brand} style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 10, backgroundColor: '#DCD9D4' }}>
        {Object.entries(table)
          .filter(isDrawing)
          .map(([name, drawing]) => (
            <View key={name} style={{ minWidth: 76, gap: 2 }}>
              <IconDrawing drawing={drawing} width={48} height={48} fill={colorConstants.textColor} />
              <Text style={{ maxWidth: 76, fontFamily: 'monospace', fontSize: 7 }}>{name}</Text>
            </View>
          ))}
      </View>
    ))}
    <Drawings of={Object.fromEntries(drawingsOf(drawings).filter(([, { size }]) => !size))} size={48} />
    <Drawings
      of={{
        ...art,
        ...Object.fromEntries(drawingsOf(drawings).filter(([, { size }]) => size)),
        OrderOverlayTabMenuTexture,
      }}
      ground={colorConstants.tertiary}
    />
  </>
);
