import { type Position, pointAt } from './geo.ts';

/** An address that the address search can find. */
export interface Place {
  id: string;
  address: string;
  position: Position;
}

export const createPlaces = (): Place[] => seeds.map((place, index) => ({ id: `place-${index + 1}`, ...place }));

/** The distance and direction of Port Amsel, a town far from the other restaurants. */
export const PORT_AMSEL = [1200, 262] as const;

const seeds: Omit<Place, 'id'>[] = [
  { address: '12 Alder Street, Larkfield, NE 68001, USA', position: pointAt(1, 45) },
  { address: '12 Main Street, Suite 4, Larkfield, NE 68001, USA', position: pointAt(2, 200) },
  { address: '7 Quarry Road, Stonebrook, NE 68020, USA', position: pointAt(30, 75) },
  { address: '1 Lone Track, Farhold, NE 69900, USA', position: pointAt(200, 280) },
  { address: '3 Ferry Lane, Larkfield, NE 68999, USA', position: pointAt(2, 110) },
  { address: '8 Harbour Walk, Port Amsel, CA 95001, USA', position: pointAt(1, 90, pointAt(...PORT_AMSEL)) },
];
