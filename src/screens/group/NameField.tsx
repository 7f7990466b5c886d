import { QELTextInput } from '@/components/QELTextInput';
import { limits } from '@/config/limits';
import type { SignedIn } from '@/types/session';
import { maskName } from '@/utils/masks';

interface Props {
  label: string;
  value: string;
  onChange: (name: string) => void;
  mask: (text: string, previous: string) => string;
  error: string;
  onSubmit: () => void;
  testID: string;
}

/** What a member is called in a group order unless they say otherwise: their first name, as far as the field takes it. */
export const groupNameOf = ({ userDetails }: SignedIn) =>
  [...(userDetails?.first_name ?? '')]
    .filter((letter) => maskName(letter))
    .join('')
    .slice(0, limits.groupNameMaxLength);

/** A name that the whole group reads. */
export const NameField = ({ label, value, onChange, mask, error, onSubmit, testID }: Props) => (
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
  />
);
