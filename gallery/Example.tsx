import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

/** A component with its name above it. */
export const Example = ({ name, children }: { name: string; children: ReactNode }) => (
  <View style={{ gap: 8 }}>
    <Text style={{ fontFamily: 'monospace', fontSize: 10, color: '#666' }}>{name}</Text>
    {children}
  </View>
);
