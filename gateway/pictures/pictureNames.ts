import { choiceFoods } from './choiceFoods.ts';

/** The name of a dish's picture: "smoothie-amber-tide". */
export const dishPicture = (kind: string, name: string) =>
  `${kind}-${name
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '')}`;

/** The name of a choice's picture, if it has one. */
export const choicePicture = (name: string) => {
  const picture = dishPicture('choice', name);
  return picture.slice('choice-'.length) in choiceFoods ? picture : undefined;
};

/** The path of a picture in the services' answers. */
export const picturePath = (name: string) => `/img/${name}.svg`;
