/**
 * The fields that the gateway leaves out if they have no value, with what the services may send instead. Each row begins
 * with a field that only this kind of record has.
 */
const optionalFields: readonly [ownField: string, optional: object][] = [
  ['code', { errors: [] }],
  ['message', { productId: null, quantity: null }],
  ['cartId', { isRemoved: false, groupOrderId: '', desiredTime: null, deliveryAddress: null }],
  ['orderId', { deliveryAddress: null }],
  ['choiceId', { parentItf: null }],
  ['chainproductId', { subTitle: null, secondCTA: null }],
  ['ui', { icon: null, expiry: null, heading: null, celebration: false }],
  ['expires_in', { audience_token: null }],
];

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

let answers = 0;

const fill = (name: string, value: unknown) => {
  // the seconds of opening hours
  if (name === 'start' || name === 'end') return `${value}:00`;
  if (typeof value === 'string' && value.endsWith('.svg')) return `${value}?signature=${answers}`;
  if (name === 'ctas' && Array.isArray(value) && !value.length) return null;
  // an object that only holds records by their ids gets no fields
  if (!isRecord(value) || Object.values(value).every(isRecord)) return value;
  return {
    // most records have no such field, so the app must ignore it
    status: `active ${answers}`,
    ...Object.assign({}, ...optionalFields.map(([ownField, optional]) => ownField in value && optional)),
    ...value,
    ...('ui' in value && { id: 'module' }),
    // the app then loads the member's rewards itself
    ...(value.ui === '2_square_carousel' && { entity: [] }),
  };
};

/**
 * The same answer in another form that the services may use: missing fields are `false`, `null` or empty, there is one
 * that the app does not know, and the home page's modules share one id. No answer repeats the one before: the unknown
 * field has another value each time, and the pictures' addresses another signature.
 */
export const fillAnswer = async (answer: Response) => {
  if (!answer.headers.get('content-type')?.includes('json')) return answer;
  const body = await answer.text();
  answers += 1;
  return new Response(JSON.stringify(JSON.parse(body, fill)), answer);
};
