import { useRef, useState } from 'react';
import { type Refused, refusedOf } from '@/components/account/refusal';
import { type ToastHandle, toastAt } from '@/components/QELToastMessage';
import { useAppSelector } from '@/hooks/store';
import { useEachVisit } from '@/hooks/useEachVisit';
import { useEdits } from '@/hooks/useEdits';
import { useFormOver } from '@/hooks/useForm';
import { useUser } from '@/hooks/useUser';
import { personalError, personalFields, startPersonal } from './personalForm';

/** The form with the member's details. Errors are shown at their field or in `toast`. */
export const usePersonalForm = () => {
  const { getProfile, editProfile } = useUser();
  useEachVisit(getProfile);
  const details = useAppSelector(({ cartReducer }) => cartReducer.user.userDetails) ?? {};
  const edits = useEdits(startPersonal(details));
  const [refused, setRefused] = useState<Refused>();
  const [chosenBirthday, setBirthday] = useState('');
  // a birthday that was saved on another phone stays
  const birthday = details.birthday ? '' : chosenBirthday;
  const toast = useRef<ToastHandle>(null);
  const form = useFormOver(personalFields, [edits.values, edits.setValues], (field, values) =>
    personalError(field, values, refused),
  );

  return {
    ...form,
    details,
    birthday,
    setBirthday,
    toast,
    isChanged: birthday !== '' || edits.isChanged,
    /** Returns whether they were saved. */
    save: async () => {
      const saved = await edits.save((changes) => editProfile({ ...changes, birthday }));
      if (saved.ok) return true;
      const refusal = refusedOf(saved, form.values);
      if (refusal) setRefused(refusal);
      else toastAt(toast, { type: 'error', message: saved.message });
      return false;
    },
  };
};
