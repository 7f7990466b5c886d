import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

/** One piece with its name above it. */
export const Piece = ({ name, children }: { name: string; children: ReactNode }) => (
  <View style={{ gap: 8 }}>
    <Text style={{ fontFamily: 'monospace', fontSize: 10, color: '#666' }}>{name}</Text>
    {children}
  </View>
);
