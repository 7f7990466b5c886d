import { QELTextInput } from '@/components/QELTextInput';
import { limits } from '@/config/limits';
import type { CurrentUser } from '@/types/session';
import { maskName } from '@/utils/masks';

interface Props {
  label: string;
  value: string;
  onChange: (name: string) => void;
  mask: (text: string, previous: string) => string;
  error: string;
  onSubmit: () => void;
  testID: string;
  testIDs: { error: string; counter: string };
}

/** The default name of a member in a group order: their first name, as far as the field accepts it. */
export const memberNameOf = ({ userDetails }: CurrentUser) =>
  [...(userDetails?.first_name ?? '')]
    .filter((letter) => maskName(letter))
    .join('')
    .slice(0, limits.groupNameMaxLength);

/** A name that the whole group can see. */
export const NameField = ({ label, value, onChange, mask, error, onSubmit, testID, testIDs }: Props) => (
  <QELTextInput
    label={label}
    value={value}
    onChangeText={onChange}
    mask={mask}
    maxLength={limits.groupNameMaxLength}
    showMaxLengthData
    error={error}
    autoCapitalize="words"
    onSubmitEditing={onSubmit}
    testID={testID}
    testIDs={testIDs}
  />
);
