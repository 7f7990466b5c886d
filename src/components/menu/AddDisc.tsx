import { ActivityIndicator, View } from 'react-native';
import { Icon } from '@/components/Icon';
import { look } from '@/styles/look';
import { addDiscStyles } from '@/styles/menu';
import { useTheme } from '@/theme/ThemeProvider';

/** The mark of what puts a product into the cart; it turns until the product is there. */
export const AddDisc = ({ isAdding }: { isAdding: boolean }) => {
  const { theme } = useTheme();
  const color = look(theme).highlight;
  return (
    <View aria-hidden style={addDiscStyles(theme).disc}>
      {isAdding ? (
        <ActivityIndicator size={16} color={color} />
      ) : (
        <Icon name="add-plus" width={16} height={16} fill={color} />
      )}
    </View>
  );
};
