import { useState } from 'react';
import { keys, values } from '@/config/appConstants';
import { getData } from '@/utils/storage';

/** The environment that a tester has chosen; empty until it has been asked for. */
export const useStorage = () => {
  const [enviornment, setEnviornment] = useState('');
  const getEnvironment = () =>
    void getData(keys.enviornment).then((stored) => setEnviornment(stored || values.enviornmentValue.trnldev));
  return { enviornment, getEnvironment };
};
