import { ActivityIndicator, View } from 'react-native';
import { Icon } from '@/components/Icon';
import { look } from '@/styles/look';
import { addIconStyles } from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';

/** The plus of an "add" button. It spins until the product is in the cart. */
export const AddIcon = ({ isAdding }: { isAdding: boolean }) => {
  const { theme } = useTheme();
  const color = look(theme).highlight;
  return (
    <View aria-hidden style={addIconStyles(theme).disc}>
      {isAdding ? (
        <ActivityIndicator size={16} color={color} />
      ) : (
        <Icon name="add-plus" width={16} height={16} fill={color} />
      )}
    </View>
  );
};
