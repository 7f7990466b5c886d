const STRONG = 1.8;
const JERKS = 3;
const SECOND = 1000;

/** Detects a shake: several jerks above `STRONG` g within a second. Reports at most one per second. */
export const shakeDetector = () => {
  let jerks: number[] = [];
  let quietUntil = 0;

  return ({ x, y, z }: { x: number; y: number; z: number }, now: number): boolean => {
    if (now < quietUntil || Math.hypot(x, y, z) < STRONG) return false;
    jerks = [...jerks.filter((at) => now - at < SECOND), now];
    if (jerks.length < JERKS) return false;
    jerks = [];
    quietUntil = now + SECOND;
    return true;
  };
};
