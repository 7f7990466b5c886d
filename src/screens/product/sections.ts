import { checkAppBrandName } from '@/config/brand';
import { serviceConst } from '@/config/serviceConst';
import type { Reference } from '@/types/menu';
import type { Modifier, ModifierGroup } from '@/types/product';
import { isSingleChoice, optionsOf, requiredCount } from '@/utils/modifierTree';
import { countTaken, isFull, isSizeGroup, type ProductChoices } from './productChoices';

/**
 * Where a group appears on the page: in the list, in the header (`size`), as a switch (`splitCup`), or not at all. An
 * `offer` exists only at the grill brand: a button "Add second protein", which is replaced by its choices and a button
 * to remove them.
 */
export type SectionKind = 'listed' | 'offer' | 'size' | 'splitCup' | 'hidden';

/** An option group at one place of the page. */
export interface ModifierSection {
  /** Unique, because a group can appear several times. */
  key: string;
  kind: SectionKind;
  group: ModifierGroup;
  options: SectionOption[];
  /** Selecting one option deselects the other. */
  isSingleChoice: boolean;
  taken: number;
  /** No more options can be selected. */
  isFull: boolean;
  /** The guest still has to choose. */
  isMissing: boolean;
}

export interface SectionOption {
  /** The option's key in the selection. */
  key: string;
  choice: Modifier;
  /** 0 if it is not selected. */
  quantity: number;
}

/** All open sections in the order of the page. Those that an option opens follow its own section. */
export const sectionsOf = ({ detail, chosen }: ProductChoices): ModifierSection[] => {
  const openSections = (groups: readonly Reference[], keyPrefix: string): ModifierSection[] =>
    groups.flatMap(({ id }, index) => {
      const group = detail.itemModifierGroups[id];
      if (!group) return [];
      const options = optionsOf(detail, group).map((choice) => {
        const key = keyPrefix + choice.id;
        return { key, choice, quantity: chosen[key] ?? 0 };
      });
      const kind = kindOf(group, isSizeGroup(detail, group), index, options);
      const count = countTaken(
        group,
        options.map(({ quantity }) => quantity),
      );
      const section = {
        key: keyPrefix + id,
        kind,
        group,
        options,
        isSingleChoice: isSingleChoice(group),
        taken: count,
        isFull: isFull(detail, group, count),
        isMissing: kind === 'listed' && count < requiredCount(group),
      };
      const opened = options
        .filter(({ quantity }) => quantity > 0)
        .flatMap(({ key, choice }) => openSections(choice.itemModifierGroups, `${key},`));
      return kind === 'offer' ? [...opened, section] : [section, ...opened];
    });
  return openSections(detail.product.itmModGrps, '');
};

/** All selected options. */
export const takenOptions = (sections: readonly ModifierSection[]) =>
  sections.flatMap(({ options }) => options.filter(({ quantity }) => quantity > 0));

/** The selected size, if the product has sizes. */
export const selectedSize = ({ detail }: ProductChoices, sections: readonly ModifierSection[]) =>
  takenOptions(sections.filter(({ group }) => isSizeGroup(detail, group)))[0];

/** The smoothie brand does not list these groups. */
const UNLISTED_GROUPS = [serviceConst.size, serviceConst.strawLower, serviceConst.utensils];

const kindOf = (group: ModifierGroup, isSize: boolean, index: number, options: SectionOption[]): SectionKind => {
  if (checkAppBrandName('pomelin')) {
    const name = group.name.toLowerCase();
    if (isSize) return 'size';
    if (name.includes(serviceConst.splitCups)) return 'splitCup';
    if (group.isHidden || group.isSubstitution || UNLISTED_GROUPS.some((word) => name.includes(word))) return 'hidden';
    return 'listed';
  }
  const [onlyOption, ...others] = options;
  const isOffer =
    index === 1 && !group.mandatory && others.length === 0 && onlyOption?.choice.itemModifierGroups.length;
  return isOffer ? 'offer' : 'listed';
};
