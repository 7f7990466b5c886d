import type { OrderDetail } from '@/types/order';

/** From placed to handed over. */
export type OrderStage = 1 | 2 | 3 | 4 | 5;

const stages: Partial<Record<string, OrderStage>> = {
  scheduled: 1,
  transmitting: 1,
  'in progress': 2,
  pending: 3,
  pickupinprogress: 3,
  deliveryinprogress: 4,
  delivered: 5,
  completed: 5,
};

type Placed = Pick<OrderDetail, 'status'>;

/** The stage of an order; undefined if it was cancelled or has an unknown status. */
export const stageOf = ({ status }: Placed) => stages[status?.toLowerCase()];

export const isCancelled = ({ status }: Placed) => /^cancell?ed$/i.test(status);

/** Whether the status will not change any more. */
export const isFinished = (order: Placed) => isCancelled(order) || stageOf(order) === 5;
