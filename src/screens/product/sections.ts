import { brandNames } from '@/config/appConstants';
import { serviceConst } from '@/config/serviceConst';
import type { Reference } from '@/types/menu';
import type { Modifier, ModifierGroup } from '@/types/product';
import { checkAppBrandName } from '@/utils/brand';
import { countNeeded, isChooseOne, optionsOf } from '@/utils/modifierTree';
import { countTaken, isFull, isSizeGroup, type Selection } from './selection';

/**
 * Where the page asks for a group: in its list, or at the smoothie brand also in the header (`size`), by a switch
 * (`splitCup`) or not at all. An `offer`, which the grill brand alone makes, stands in the list as a single button: "Add
 * second protein", and once that is taken, after what it has opened, the one to remove it.
 */
export type SectionKind = 'listed' | 'offer' | 'size' | 'splitCup' | 'hidden';

/** An option group in its place on the page. */
export interface ModifierSection {
  /** A group can stand on the page several times; its key tells where. */
  key: string;
  kind: SectionKind;
  group: ModifierGroup;
  options: SectionOption[];
  /** One option replaces the other. */
  isChooseOne: boolean;
  taken: number;
  /** No further option can be taken. */
  isFull: boolean;
  /** The guest still has to choose. */
  isMissing: boolean;
}

export interface SectionOption {
  /** Names it in the selection. */
  key: string;
  choice: Modifier;
  /** 0: not taken. */
  quantity: number;
}

/** All groups that are open, in the order of the page: those that a choice opens follow its own. */
export const sectionsOf = ({ detail, chosen }: Selection): ModifierSection[] => {
  const open = (groups: readonly Reference[], above: string): ModifierSection[] =>
    groups.flatMap(({ id }, place) => {
      const group = detail.itemModifierGroups[id];
      if (!group) return [];
      const options = optionsOf(detail, group).map((choice) => {
        const key = above + choice.id;
        return { key, choice, quantity: chosen[key] ?? 0 };
      });
      const kind = kindOf(group, isSizeGroup(detail, group), place, options);
      const taken = countTaken(
        group,
        options.map(({ quantity }) => quantity),
      );
      const section = {
        key: above + id,
        kind,
        group,
        options,
        isChooseOne: isChooseOne(group),
        taken,
        isFull: isFull(detail, group, taken),
        isMissing: kind === 'listed' && taken < countNeeded(group),
      };
      const opened = options
        .filter(({ quantity }) => quantity > 0)
        .flatMap(({ key, choice }) => open(choice.itemModifierGroups, `${key},`));
      return kind === 'offer' ? [...opened, section] : [section, ...opened];
    });
  return open(detail.product.itmModGrps, '');
};

/** All options that are taken. */
export const takenIn = (sections: readonly ModifierSection[]) =>
  sections.flatMap(({ options }) => options.filter(({ quantity }) => quantity > 0));

/** The size that is taken, of a product that has sizes. */
export const sizeIn = ({ detail }: Selection, sections: readonly ModifierSection[]) =>
  takenIn(sections.filter(({ group }) => isSizeGroup(detail, group)))[0];

/** The smoothie brand keeps these out of its list. */
const UNLISTED = [serviceConst.size, serviceConst.strawLower, serviceConst.utensils];

const kindOf = (group: ModifierGroup, isSize: boolean, place: number, options: SectionOption[]): SectionKind => {
  if (checkAppBrandName(brandNames.pomelin)) {
    const name = group.name.toLowerCase();
    if (isSize) return 'size';
    if (name.includes(serviceConst.splitCups)) return 'splitCup';
    if (group.isHidden || group.isSubstitution || UNLISTED.some((word) => name.includes(word))) return 'hidden';
    return 'listed';
  }
  const [only, ...others] = options;
  const isOffer = place === 1 && !group.mandatory && others.length === 0 && only?.choice.itemModifierGroups.length;
  return isOffer ? 'offer' : 'listed';
};
