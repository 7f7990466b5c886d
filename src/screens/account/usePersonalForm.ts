import { useRef, useState } from 'react';
import { type Refused, refusedOf } from '@/components/account/refusal';
import { type ToastHandle, toastAt } from '@/components/QELToastMessage';
import { useAppSelector } from '@/hooks/store';
import { useForm } from '@/hooks/useForm';
import { useUser } from '@/hooks/useUser';
import { personalChange, personalError, personalFields, startPersonal } from './personalForm';

/** The fields of a member's details, and their saving. What the service refuses is told at its field, or in `toast`. */
export const usePersonalForm = () => {
  const { editProfile } = useUser();
  const details = useAppSelector(({ cartReducer }) => cartReducer.user.userDetails) ?? {};
  const [refused, setRefused] = useState<Refused>();
  const [birthday, setBirthday] = useState('');
  const toast = useRef<ToastHandle>(null);
  const form = useForm(personalFields, startPersonal(details), (field, values) =>
    personalError(field, values, refused),
  );

  const known = startPersonal(details);
  return {
    ...form,
    details,
    birthday,
    setBirthday,
    toast,
    isChanged: birthday !== '' || personalFields.some((field) => form.values[field].trim() !== known[field]),
    /** Whether they were saved. */
    save: async () => {
      const saved = await editProfile(personalChange(form.values, details, birthday));
      if (saved.ok) {
        // one that was chosen meanwhile is still to be saved
        if (birthday) setBirthday('');
        return true;
      }
      const refusal = refusedOf(saved, form.values);
      if (refusal) setRefused(refusal);
      else toastAt(toast, { type: 'error', message: saved.message });
      return false;
    },
  };
};
