const GROUP = '[role=radiogroup]';

/** Focuses and presses another radio button of the group, `step` places on; after the last one comes the first. */
export const pressNeighbour = (button: unknown, step: number) => {
  if (!(button instanceof HTMLElement)) return;
  const group = button.closest(GROUP);
  const buttons = [...(group?.querySelectorAll<HTMLElement>('[role=radio]:not([aria-disabled=true])') ?? [])]
    // a choice can have a group of its own
    .filter((other) => other.closest(GROUP) === group);
  const next = buttons.at((buttons.indexOf(button) + step) % buttons.length);
  next?.focus();
  next?.click();
};
