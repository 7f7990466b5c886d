import { View } from 'react-native';
import { Prompt } from '@/components/Prompt';
import { QELText } from '@/components/QELText';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { qelNutritionModel } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';
import type { Nutrient } from '@/types/menu';
import { tID } from '@/utils/testId';
import { dailyValueComputation, getNutrition } from './nutrition';
import type { Selection } from './selection';

interface Props {
  selection: Selection;
  onCloseModal: () => void;
}

/** Those without `isMain` are a part of the one above them. */
const rows: { title: string; nutrient: Nutrient; isMain?: boolean }[] = [
  { title: 'Total Fat', nutrient: 'totalFat', isMain: true },
  { title: 'Saturated Fat', nutrient: 'saturatedFat' },
  { title: 'Trans Fat', nutrient: 'transFat' },
  { title: 'Cholesterol', nutrient: 'cholesterol', isMain: true },
  { title: 'Sodium', nutrient: 'sodium', isMain: true },
  { title: 'Total Carbohydrate', nutrient: 'totalCarbohydrates', isMain: true },
  { title: 'Dietary Fiber', nutrient: 'dietaryFiber' },
  { title: 'Total Sugars', nutrient: 'sugar' },
  { title: 'Protein', nutrient: 'protein', isMain: true },
];

/** The nutrition facts of a product as it is chosen, and how much of a day's need they are. */
export const QELNutritionModal = ({ selection, onCloseModal }: Props) => {
  const { theme } = useTheme();
  const styles = qelNutritionModel(theme);
  const { t } = useTranslation();
  const needs = useAppSelector(({ menuReducer }) => menuReducer.categories.fdaNutrition);
  const values = getNutrition(selection);
  return (
    <Prompt
      title={selection.detail.product.name}
      message={t('nutritionDetails.nutrition')}
      buttons={[]}
      onClose={onCloseModal}
      testID="save_modal"
      closeTestID={tID('qelsavemodal/close')}
    >
      <View style={styles.row}>
        <QELText style={styles.text}>{t('nutritionDetails.size')}</QELText>
        <QELText style={[styles.text, styles.end]}>{values.servingSize}</QELText>
      </View>
      <View style={styles.rule} />
      <View style={styles.row}>
        <QELText style={styles.text}>{t('nutritionDetails.amoutPer')}</QELText>
      </View>
      <View accessible style={styles.row}>
        <QELText style={styles.caloriesText}>{t('nutritionDetails.calories')}</QELText>
        <QELText style={[styles.caloriesText, styles.end]}>{values.calories}</QELText>
      </View>
      <View style={styles.rule} />
      <QELText style={[styles.text, styles.bold, styles.daily]}>{t('nutritionDetails.daily')}</QELText>
      {rows.map(({ title, nutrient, isMain }) => {
        const { value = '', unit = '' } = needs[nutrient] ?? {};
        const percent = Number(value) > 0 ? dailyValueComputation(values[nutrient], Number(value)) : 0;
        return (
          <View key={nutrient} accessible style={[styles.row, !isMain && styles.subRow]}>
            <QELText style={[styles.text, isMain && styles.bold]}>{title}</QELText>
            <QELText style={styles.text}>{`${values[nutrient]} ${unit}`}</QELText>
            <View style={styles.dotStyle} />
            <QELText style={styles.text}>{`${percent}%`}</QELText>
          </View>
        );
      })}
      <QELText style={styles.footnote}>{`* ${t('nutritionDetails.message')}`}</QELText>
    </Prompt>
  );
};
