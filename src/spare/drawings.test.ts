/*
 * Goes through the drawings of the spare modules and icon tables and collects the names of faulty
 * ones, so that one run shows them all.
 */
import { shapesBeyondEdge } from '@/testing/pathPoints';
import * as art from './art';
import * as drawings from './drawings';
import { common, doviks, pomelin } from './icons';
import { OrderOverlayTabMenuTexture } from './overlayStrip';

/** Their edges cut food off. */
const cutOnPurpose = ['WelcomeIcon', 'WelcomeIconbelow', 'qelwelcometop', 'qelwelcomebottom'];

test('every drawing has content and is not cut off', () => {
  // Later spreads replace equal keys: of the two entries for `back-icon`, the pomelin one is
  // tested.
  const all = { ...art, ...drawings, OrderOverlayTabMenuTexture, ...common, ...doviks, ...pomelin };
  const faults = Object.entries(all).flatMap(([name, drawing]) => {
    // Entries with words leave here, before their shapes are read.
    if ('words' in drawing) return [];
    const isCut = !drawing.cover && shapesBeyondEdge(drawing).length > 0 && !cutOnPurpose.includes(name);
    return drawing.shapes.length === 0 || isCut ? [name] : [];
  });
  expect(faults).toEqual([]);
});
