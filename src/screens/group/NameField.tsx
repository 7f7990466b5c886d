import { QELTextInput } from '@/components/QELTextInput';
import { serviceConst } from '@/config/serviceConst';

interface Props {
  label: string;
  value: string;
  onChange: (name: string) => void;
  mask: (text: string, previous: string) => string;
  error: string;
  onSubmit: () => void;
  testID: string;
}

/** A name that the whole group reads. */
export const NameField = ({ label, value, onChange, mask, error, onSubmit, testID }: Props) => (
  <QELTextInput
    label={label}
    value={value}
    onChangeText={onChange}
    mask={mask}
    maxLength={serviceConst.groupNameMaxLength}
    showMaxLengthData
    error={error}
    autoCapitalize="words"
    onSubmitEditing={onSubmit}
    testID={testID}
  />
);
