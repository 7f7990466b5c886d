import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/translate';
import { eventsConstants } from '@/services/eventsConstants';
import { accountStyles } from '@/styles/account';
import { useTheme } from '@/theme/ThemeProvider';
import { MONTHS } from '@/utils/dates';
import { Prompt, titled } from '../Prompt';
import { daysOf, readBirthday, writeBirthday } from './birthday';
import { Wheel } from './Wheel';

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
  const [month, setMonth] = useState<string>(readBirthday(birthday).month);
  const [wanted, setWanted] = useState(readBirthday(birthday).day);
  const days = daysOf(month);
  // the chosen day comes back when the user turns on to a month that has it
  const day = days.includes(wanted) ? wanted : String(days.length);
  return (
    <Prompt
      title={t('datePicker.selectMonthAndDate')}
      screenName={eventsConstants.screenName.datePicker}
      buttons={[
        {
          ...titled('datePicker.confirm'),
          onPress: () => onChoose(writeBirthday(month, day)),
          testID: 'datepicker-save-button',
        },
        { ...titled('datePicker.cancel'), onPress: onCancel },
      ]}
      onClose={onCancel}
    >
      <View style={accountStyles(theme).wheels} testID="pan-area">
        <Wheel
          label={t('accessiblityLabel.month')}
          choices={MONTHS}
          chosen={month}
          onChoose={setMonth}
          testID="month-picker"
        />
        <Wheel
          label={t('accessiblityLabel.day')}
          choices={days}
          chosen={day}
          onChoose={setWanted}
          testID="day-picker"
        />
      </View>
    </Prompt>
  );
};
