import type { Drawing, Shape } from '@/icons/drawing';

/** How many numbers each command of an SVG path takes; all others take two. */
const parameterCounts: Record<string, number> = { a: 7, c: 6, s: 4, q: 4, h: 1, v: 1, z: 0 };

/** The end points of a path's commands. Throws if a command has the wrong number of parameters. */
export const pathPoints = (path: string) => {
  const points: [x: number, y: number][] = [];
  let [x, y] = [0, 0];
  for (const [step, command = '', rest = ''] of path.matchAll(/([a-z])([^a-z]*)/gi)) {
    const numbers = (rest.match(/-?\d*\.?\d+/g) ?? []).map(Number);
    const kind = command.toLowerCase();
    const size = parameterCounts[kind] ?? 2;
    if (size ? !numbers.length || numbers.length % size : numbers.length) throw new Error(`"${step}" in ${path}`);
    for (let end = size; size && end <= numbers.length; end += size) {
      const [dx = 0, dy = 0] =
        kind === 'v' ? [0, numbers[end - 1]] : kind === 'h' ? [numbers[end - 1]] : numbers.slice(end - 2);
      if (command === kind) [x, y] = [x + dx, y + dy];
      else [x, y] = [kind === 'v' ? x : dx, kind === 'h' ? y : dy];
      points.push([x, y]);
    }
  }
  return points;
};

/** The points of a shape in its drawing's coordinates, and half the width of its line. */
const shapePoints = ({ d, line = 0, transform = [1, 0, 0, 1, 0, 0] }: Shape) => {
  const [a, b, c, e, left, top] = transform;
  return {
    points: pathPoints(d).map(([x, y]) => [a * x + c * y + left, b * x + e * y + top] as const),
    reach: (line / 2) * Math.hypot(a, b),
  };
};

/** The shapes that cross the edge of the drawing, which cuts them off. */
export const shapesBeyondEdge = ({ box = '0 0 24 24', shapes }: Drawing) => {
  const [left = 0, top = 0, width = 0, height = 0] = box.split(' ').map(Number);
  const margin = Math.max(width, height) / 48;
  return shapes.filter((shape) => {
    const { points, reach: around } = shapePoints(shape);
    const reach = around - margin;
    return points.some(
      ([x, y]) => x - reach < left || y - reach < top || x + reach > left + width || y + reach > top + height,
    );
  });
};
