import { useRef, useState } from 'react';
import { findRefusedValue, type RefusedValue } from '@/components/account/refusedValue';
import { showToastInArea, type ToastHandle } from '@/components/QELToastMessage';
import { useAppSelector } from '@/hooks/store';
import { useControlledForm } from '@/hooks/useForm';
import { useLoadIfMember } from '@/hooks/useLoadIfMember';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useRecordEdits } from '@/hooks/useRecordEdits';
import { useUser } from '@/hooks/useUser';
import { initialDetails, personalError, personalFields } from './personalForm';

/** The form with the member's details. Errors are shown at their field or in `toast`. */
export const usePersonalForm = () => {
  const { getLoggedInUserContactInfo: getProfile, editUserProfileThunk: editProfile } = useUser();
  const { navigation } = useNavigations();
  useLoadIfMember(getProfile);
  const details = useAppSelector(({ cartReducer }) => cartReducer.user.userDetails) ?? {};
  const initialValues = initialDetails(details);
  const edits = useRecordEdits(initialValues);
  const [refused, setRefused] = useState<RefusedValue>();
  const toast = useRef<ToastHandle>(null);
  const form = useControlledForm(personalFields, [edits.values, edits.setValues], (field, values) =>
    personalError(field, values, refused),
  );
  // it can be set only once, so one that was saved on another phone stays
  useOnChange([initialValues.birthday], () => form.change({ birthday: initialValues.birthday }));

  return {
    ...form,
    details,
    toast,
    isChanged: edits.isChanged,
    hasUnsavedChanges: edits.hasUnsavedChanges,
    /** Returns whether they were saved. */
    save: async () => {
      const outcome = await edits.save((changes) => editProfile(changes));
      if (outcome.ok) return true;
      const refusal = findRefusedValue(outcome, form.values);
      if (refusal) setRefused(refusal);
      // on another page the field cannot be seen
      if (!refusal || !navigation.isFocused())
        showToastInArea(toast, { type: 'error', message: refusal?.message ?? outcome.message });
      return false;
    },
  };
};
