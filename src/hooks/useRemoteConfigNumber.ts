import { useEffect, useState } from 'react';
import { remoteConfigKeys } from '@/config/featuresConstants';
import { initializeRemoteConfig } from '@/config/remoteConfig';
import { settings } from '@/config/settings';
import { afterDrawing } from '@/platform/afterDrawing';

/** A number of the remote configuration. Until it is known, or if it is missing, the build setting of the same name. */
export const useRemoteConfigNumber = (key: keyof typeof remoteConfigKeys) => {
  const [value, setValue] = useState(settings[key]);
  useEffect(() => {
    let isCurrent = true;
    void afterDrawing()
      .then(initializeRemoteConfig)
      .then((configuration) => Number.parseFloat(configuration[remoteConfigKeys[key]] ?? ''))
      .then((number) => isCurrent && Number.isFinite(number) && setValue(number))
      .catch(() => {});
    return () => {
      isCurrent = false;
    };
  }, [key]);
  return value;
};
