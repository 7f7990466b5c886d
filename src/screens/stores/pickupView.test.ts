/*
 * Checks with a table of states which view pickupView chooses, both before and after there is a
 * place to search around.
 */
import { pickupView } from './pickupView';

test('shows restaurants below the search field, or why there are none and what to do', () => {
  const near = { latitude: 41, longitude: -99 };
  const nothing = { stores: [], isLoading: false, failure: '' };
  // Without a place the search result has no influence; only the position problem, the request's
  // progress and typing count.
  const lost = { near: null, positionProblem: '', search: nothing } as const;
  const found = { ...lost, near };
  // Neighbouring rows differ in little, to show which value wins: a failed request turns
  // 'askPosition' into 'notFound', and typing turns it back.
  const cases: [Parameters<typeof pickupView>[0], ReturnType<typeof pickupView>][] = [
    [lost, 'waiting'],
    [{ ...lost, positionProblem: 'refused', locateState: 'running' }, 'waiting'],
    [{ ...lost, positionProblem: 'refused' }, 'askPosition'],
    [{ ...lost, positionProblem: 'off' }, 'askPosition'],
    [{ ...lost, positionProblem: 'refused', locateState: 'failed' }, 'notFound'],
    [{ ...lost, positionProblem: 'unknown' }, 'notFound'],
    [{ ...lost, positionProblem: 'refused', locateState: 'failed', isTyping: true }, 'askPosition'],
    [{ ...found, search: { ...nothing, isLoading: true } }, 'waiting'],
    [found, 'noStores'],
    [{ ...found, search: { ...nothing, failure: 'No answer' } }, 'failed'],
    // another place was searched, or only the next page failed
    [
      { ...found, positionProblem: 'blocked', search: { stores: [1], isLoading: true, failure: 'No answer' } },
      'stores',
    ],
  ];
  // The state is on both sides so that a failure shows which row it belongs to.
  for (const [state, view] of cases) expect([state, pickupView(state)]).toEqual([state, view]);
});
