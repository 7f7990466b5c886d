/*
 * Lets the user turn a month wheel and a day wheel, and returns both as one text on confirmation.
 * Until then the choice lives only in local state, so cancelling leaves the parent's birthday as
 * it was.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { accountStyles } from '@/styles/account';
import { useTheme } from '@/theme/ThemeProvider';
import { MONTHS } from '@/utils/dates';
import { Prompt, titleAndClickName } from '../Prompt';
import { daysOfMonth, formatBirthday, parseBirthday } from './birthday';
import { WheelPicker } from './WheelPicker';

interface Props {
  /** "March 05", or empty. */
  birthday: string;
  onChoose: (birthday: string) => void;
  onCancel: () => void;
}

/** The content of a sheet that asks for a month and a day. */
export const QELDateMonthWheel = ({ birthday, onChoose, onCancel }: Props) => {
  const { theme } = useTheme();
  const { t } = useTranslation();
  // The `birthday` prop only sets the starting position; a later change to it does not move wheels
  // already shown.
  const [month, setMonth] = useState<string>(parseBirthday(birthday).month);
  const [chosenDay, setChosenDay] = useState(parseBirthday(birthday).day);
  // Depends on the month, so `day` below is worked out anew on each render: with 31 chosen, April
  // gives "30", and May gives 31 again because `chosenDay` was never overwritten.
  const days = daysOfMonth(month);
  // the chosen day comes back when the user turns on to a month that has it
  const day = days.includes(chosenDay) ? chosenDay : String(days.length);
  return (
    <Prompt
      title={t('datePicker.selectMonthAndDate')}
      screenName={eventsConstants.screenName.datePicker}
      buttons={[
        {
          ...titleAndClickName('datePicker.confirm'),
          // Must use `day`, not `chosenDay`, which may not exist in the selected month.
          onPress: () => onChoose(formatBirthday(month, day)),
          testID: 'datepicker-save-button',
        },
        { ...titleAndClickName('datePicker.cancel'), onPress: onCancel },
      ]}
      onClose={onCancel}
    >
      <View style={accountStyles(theme).wheels} testID="pan-area">
        <WheelPicker
          label={t('accessiblityLabel.month')}
          choices={MONTHS}
          chosen={month}
          onChoose={setMonth}
          testID="month-picker"
        />
        <WheelPicker
          label={t('accessiblityLabel.day')}
          choices={days}
          chosen={day}
          onChoose={setChosenDay}
          testID="day-picker"
        />
      </View>
    </Prompt>
  );
};
