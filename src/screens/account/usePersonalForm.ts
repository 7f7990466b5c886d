import { useRef, useState } from 'react';
import { type Refused, refusedOf } from '@/components/account/refusal';
import { type ToastHandle, toastAt } from '@/components/QELToastMessage';
import { useAppSelector } from '@/hooks/store';
import { useEachVisit } from '@/hooks/useEachVisit';
import { useEdits } from '@/hooks/useEdits';
import { useFormOver } from '@/hooks/useForm';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useUser } from '@/hooks/useUser';
import { personalError, personalFields, startPersonal } from './personalForm';

/** The form with the member's details. Errors are shown at their field or in `toast`. */
export const usePersonalForm = () => {
  const { getProfile, editProfile } = useUser();
  const { navigation } = useNavigations();
  useEachVisit(getProfile);
  const details = useAppSelector(({ cartReducer }) => cartReducer.user.userDetails) ?? {};
  const start = startPersonal(details);
  const edits = useEdits(start);
  const [refused, setRefused] = useState<Refused>();
  const toast = useRef<ToastHandle>(null);
  const form = useFormOver(personalFields, [edits.values, edits.setValues], (field, values) =>
    personalError(field, values, refused),
  );
  // it can be set only once, so one that was saved on another phone stays
  useOnChange([start.birthday], () => form.change({ birthday: start.birthday }));

  return {
    ...form,
    details,
    toast,
    isChanged: edits.isChanged,
    wouldLose: edits.wouldLose,
    /** Returns whether they were saved. */
    save: async () => {
      const saved = await edits.save((changes) => editProfile(changes));
      if (saved.ok) return true;
      const refusal = refusedOf(saved, form.values);
      if (refusal) setRefused(refusal);
      // on another page the field cannot be seen
      if (!refusal || !navigation.isFocused())
        toastAt(toast, { type: 'error', message: refusal?.said ?? saved.message });
      return false;
    },
  };
};
