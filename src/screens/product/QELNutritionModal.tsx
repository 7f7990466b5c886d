/*
 * Shows the nutrition facts of a product as currently configured. The modal finds the product's
 * tacos and asks `getNutrition` for the totals, once for each tab or once for the whole table.
 * `Facts` then turns such totals into rows, following the order of the `rows` table. Units and
 * daily values come from the store, not from the totals.
 */
import { View } from 'react-native';
import { Prompt } from '@/components/Prompt';
import { QELHorizontalScrollView } from '@/components/QELHorizontalScrollView';
import { QELText } from '@/components/QELText';
import { useAppSelector } from '@/hooks/store';
import { useTranslation } from '@/i18n/translate';
import { qelNutritionModel } from '@/styles/product';
import { useTheme } from '@/theme/ThemeProvider';
import type { Nutrient } from '@/types/menu';
import { tID } from '@/utils/testId';
import { dailyValueComputation, getNutrition, type NutritionTotals } from './nutrition';
import type { ProductChoices } from './productChoices';
import { tacosOf } from './tacos/pack';

interface Props {
  /**
   * Used only as the tab to start with, and only if there are at least two tacos. It counts from
   * 0, in the order of `tacosOf`.
   */
  selection: ProductChoices;
  /** The index of the current taco. */
  tacoIndex?: number;
  onCloseModal: () => void;
}

/** Rows with a `part` are the first or second part of a main row above. */
const rows: { title: string; nutrient: Nutrient; part?: 1 | 2 }[] = [
  { title: 'Total Fat', nutrient: 'totalFat' },
  { title: 'Saturated Fat', nutrient: 'saturatedFat', part: 1 },
  { title: 'Trans Fat', nutrient: 'transFat', part: 2 },
  { title: 'Cholesterol', nutrient: 'cholesterol' },
  { title: 'Sodium', nutrient: 'sodium' },
  { title: 'Total Carbohydrate', nutrient: 'totalCarbohydrates' },
  { title: 'Dietary Fiber', nutrient: 'dietaryFiber', part: 1 },
  { title: 'Total Sugars', nutrient: 'sugar', part: 2 },
  { title: 'Protein', nutrient: 'protein' },
];

/** By a row's `part`; main rows have none. */
const rowTestIDs = ['qelnutritionmodel/title', 'qelnutritionmodel/fat1', 'qelnutritionmodel/fat2'];

/**
 * The nutrition facts of a product with its choices, and their part of the daily values. For a pack they are shown by
 * taco.
 */
export const QELNutritionModal = ({ selection, tacoIndex = 0, onCloseModal }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  // Two or more tacos get a tab each. With one or none there are no tabs, and `tacos[0]` is the
  // single taco or undefined, which is passed on to `getNutrition` as it is.
  const tacos = tacosOf(selection.detail);
  return (
    <Prompt
      title={selection.detail.product.name}
      message={t('nutritionDetails.nutrition')}
      buttons={[]}
      onClose={onCloseModal}
      testID="save_modal"
      testIDs={{ close: tID('qelsavemodal/close') }}
    >
      {tacos.length > 1 ? (
        <View style={qelNutritionModel(theme).tacos}>
          <QELHorizontalScrollView
            initialPage={tacoIndex}
            QELTabsName={tacos.map((one, index) => ({
              TabTitle: one.name,
              Component: <Facts values={getNutrition(selection, one)} />,
              testID: tID(`qelnutritionmodel/tab_${index}`),
            }))}
          />
        </View>
      ) : (
        <Facts values={getNutrition(selection, tacos[0])} />
      )}
    </Prompt>
  );
};

/**
 * Receives finished totals and does not know about tacos, so the same table serves a tab and a
 * single product.
 */
const Facts = ({ values }: { values: NutritionTotals }) => {
  const { theme } = useTheme();
  const styles = qelNutritionModel(theme);
  const { t } = useTranslation();
  // Looked up by the same nutrient names as the totals, so a name in `rows` must match in both.
  const dailyValues = useAppSelector(({ menuReducer }) => menuReducer.categories.fdaNutrition);
  // `accessible` makes a screen reader read a row as one element, the name together with its
  // amount and percentage, instead of stopping at each text.
  return (
    <>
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
      {rows.map(({ title, nutrient, part }) => {
        // A nutrient without an entry in the store gets an empty value and unit: its row still
        // shows the amount, with 0%.
        const { value = '', unit = '' } = dailyValues[nutrient] ?? {};
        // The check keeps zero and unreadable values away from the computation. `Number('')` is 0
        // and `Number('n/a')` is NaN, and neither is greater than 0, so both give 0%; a value of
        // '50' is passed on as 50.
        const percent = Number(value) > 0 ? dailyValueComputation(values[nutrient], Number(value)) : 0;
        // A main row has no `part` and takes test id 0; "Saturated Fat" has part 1 and takes the
        // second one, along with the sub-row style. The nutrient is the React key, so it may occur
        // only once in `rows`.
        return (
          <View key={nutrient} accessible style={[styles.row, part && styles.subRow]} testID={rowTestIDs[part ?? 0]}>
            <QELText style={[styles.text, !part && styles.bold]}>{title}</QELText>
            <QELText style={styles.text}>{`${values[nutrient]} ${unit}`}</QELText>
            <View style={styles.dotStyle} />
            <QELText style={styles.text}>{`${percent}%`}</QELText>
          </View>
        );
      })}
      <QELText style={styles.footnote}>{`* ${t('nutritionDetails.message')}`}</QELText>
    </>
  );
};
