/** A light band that sweeps across a placeholder, animated by the browser. */
export const ShimmerBand = ({ color }: { color: string }) => (
  <>
    <style href="shimmer" precedence="default">
      {keyframes}
    </style>
    <div
      style={{
        position: 'absolute',
        inset: 0,
        background: `linear-gradient(90deg, transparent, ${color}, transparent)`,
        animation: 'shimmer 1.4s linear infinite',
      }}
    />
  </>
);

const keyframes = '@keyframes shimmer { from { transform: translateX(-100%) } to { transform: translateX(100%) } }';
