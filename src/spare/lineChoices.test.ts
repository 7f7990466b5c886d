import { formatCustomisedProductDetails } from './lineChoices';

const choice = (name: string, group: string) => {
  const flags = { mandatory: false, isHidden: false, isSkipped: false, isRemoved: false };
  return {
    itemModifierGrp: { id: group, name: group, isSubstitution: false, ...flags },
    itemModifier: {
      id: 1,
      choiceId: name,
      name,
      quantity: 1,
      cost: '0.5000',
      calories: '0',
      isRemoved: false,
      images: [],
      pathNode: { path: group, level: 1 },
    },
  };
};

test('lists the choices of a line by group', () => {
  const chosen = [choice('P', 'Toppings'), choice('S', 'Size'), choice('F', 'Toppings')];
  expect(formatCustomisedProductDetails(chosen)).toEqual([
    { name: 'Toppings', value: 'P, F', cost: '0.5000' },
    { name: 'Size', value: 'S', cost: '0.5000' },
  ]);
});
