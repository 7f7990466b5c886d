/** Outlines of simple shapes as SVG paths. If one is inside another, it is a hole. */

export const ellipse = (x: number, y: number, rx: number, ry = rx) =>
  `M${x - rx} ${y}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0z`;

/**
 * Both outlines run the same way round, so the inner one is a hole only with the even-odd fill
 * rule.
 */
export const ring = (x: number, y: number, radius: number, thickness: number) =>
  ellipse(x, y, radius) + ellipse(x, y, radius - thickness);

/** A rectangle with round corners. */
export const box = (x: number, y: number, width: number, height: number, radius = 0) => {
  // With a larger radius the straight sides would get negative lengths. A 10 by 4 box with radius
  // 9 gets min(9, 5, 2) = 2, which leaves 6 across and 0 down.
  const r = Math.min(radius, width / 2, height / 2);
  const corner = (dx: number, dy: number) => (r ? `a${r} ${r} 0 0 1 ${dx} ${dy}` : '');
  return `M${x + r} ${y}h${width - 2 * r}${corner(r, r)}v${height - 2 * r}${corner(-r, r)}h${2 * r - width}${corner(-r, -r)}v${2 * r - height}${corner(r, -r)}z`;
};

export const polygon = (...points: readonly (readonly [x: number, y: number])[]) =>
  `M${points.map((point) => point.join(' ')).join('L')}z`;

/** A polygon with round corners. */
export const rounded = (radius: number, ...points: readonly (readonly [x: number, y: number])[]) => {
  // The point on the edge from `corner` to `other` where the rounding starts or ends. It is at
  // most half the edge away, so the curves of two neighbouring corners cannot overlap: on an edge
  // of 10, radius 3 gives a share of 0.3 and radius 8 gives 0.5. `|| 1` avoids dividing by zero if
  // two points coincide.
  const towards = (corner: readonly [number, number], other: readonly [number, number] = corner) => {
    const [x, y] = [other[0] - corner[0], other[1] - corner[1]];
    const share = Math.min(0.5, radius / (Math.hypot(x, y) || 1));
    return `${short(corner[0] + x * share)} ${short(corner[1] + y * share)}`;
  };
  return `${points
    .map((corner, index) => {
      const start = towards(corner, points.at(index - 1));
      const end = towards(corner, points[(index + 1) % points.length]);
      return `${index ? 'L' : 'M'}${start}Q${corner.join(' ')} ${end}`;
    })
    .join('')}z`;
};

/** The path scaled and turned around 0, 0 and then moved by `x` and `y`. */
export const moved = (path: string, x: number, y: number, scale = 1, turn = 0) => {
  const angle = (turn * Math.PI) / 180;
  const [along, across] = [Math.cos(angle) * scale, Math.sin(angle) * scale];

  // Without scaling or turning, relative commands stay as they are, so only capital letters are
  // matched.
  const moving = scale === 1 && !turn ? /([A-Z])([^a-zA-Z]*)/g : /([a-z])([^a-z]*)/gi;
  return path.replace(moving, (_, command: string, rest: string) => {
    // These carry a single coordinate, but a turned point needs both.
    if (command === 'H' || command === 'V') throw new Error(`Write L for ${command} in a path that is moved: ${path}`);
    // A minus sign also starts a number, so `3-4` gives 3 and -4. The flags of an arc need a
    // separator: `01` would be read as one number.
    const numbers = (rest.match(/-?\d*\.?\d+/g) ?? []).map(Number);
    // Capital letters sort before `a` and mean absolute points. Only those are moved; relative
    // steps are just scaled and turned.
    const [left, top] = command < 'a' ? [x, y] : [0, 0];
    const point = (dx = 0, dy = 0) =>
      `${short(dx * along - dy * across + left)} ${short(dx * across + dy * along + top)}`;

    // A turned horizontal or vertical step may point anywhere, so it becomes an `l` step.
    if (command === 'h') return `l${numbers.map((dx) => point(dx, 0)).join(' ')}`;
    if (command === 'v') return `l${numbers.map((dy) => point(0, dy)).join(' ')}`;
    const isArc = command === 'a' || command === 'A';
    return (
      command +
      groups(numbers, isArc ? 7 : 2)
        .map(([a = 0, b = 0, tilt = 0, large, sweep, dx, dy]) =>
          isArc
            ? `${short(a * scale)} ${short(b * scale)} ${tilt + turn} ${large} ${sweep} ${point(dx, dy)}`
            : point(a, b),
        )
        .join(' ')
    );
  });
};

/**
 * The length is cut to a whole number, so an incomplete last group is dropped: 5 numbers in pairs
 * give 2 groups.
 */
const groups = (numbers: readonly number[], size: number) =>
  Array.from({ length: numbers.length / size }, (_, index) => numbers.slice(index * size, (index + 1) * size));

/**
 * Two decimals also turn tiny remainders such as cos 90° ≈ 6e-17 into 0; `moved` could not read
 * such an exponent again.
 */
const short = (number: number) => Math.round(number * 100) / 100;
