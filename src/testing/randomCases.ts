/**
 * The parameters with which fast-check runs a test in `npm test`: the examples, then always the same random cases, `runs` of
 * them. `RUNS=5000 SEED=7 npm run unit -- randomOrders` tries others.
 */
export const randomCases = <Case>(runs: number, examples: Case[]) => ({
  examples,
  seed: Number(process.env.SEED ?? 1),
  numRuns: examples.length + Number(process.env.RUNS ?? runs),
});

/** The test's own time limit: many RUNS can take hours. */
export const NO_TIME_LIMIT = 2 ** 31 - 1;
