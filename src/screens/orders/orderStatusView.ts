import { serviceConst } from '@/config/serviceConst';
import { type TextKey, t } from '@/i18n/translate';
import type { IconName } from '@/icons/iconName';
import type { OrderDetail } from '@/types/order';
import { dateToAMPMTime, getConfirmationStatusDateFormat } from '@/utils/dates';
import { type OrderStage, stageOf } from '@/utils/orderStatus';

export interface OrderStatusView {
  /** The smoothie brand's drawing. */
  drawing: IconName;
  title: TextKey;
  /** The drawn words at the end of the grill brand's title. */
  drawnWords: readonly (readonly [icon: IconName, word: string])[];
  /** The drawn words are the whole title. */
  isTitleDrawn?: boolean;
  /** The number of stages reached; undefined if unknown. */
  stage?: OrderStage;
  stages: 3 | 5;
  /** Names the current stage if the title does not. An order for "as soon as possible" begins without a name. */
  stageName?: string;
  /** The grill brand's background. */
  background: 'plain' | 'cooking' | 'moving' | 'complete';
  /** Rays beside the drawn words. */
  hasRays?: boolean;
  note?: TextKey;
  date?: string;
  /** When the order is ready, or a thank-you. */
  readyText?: string;
}

type StageView = Pick<OrderStatusView, 'drawing' | 'title' | 'drawnWords' | 'isTitleDrawn' | 'note'>;

const complete: StageView = {
  drawing: 'confirmation-complete-icon',
  title: 'confirmation.orderCompleted',
  drawnWords: [
    ['confirm-orders-text', 'order'],
    ['confirm-delivery-text', 'complete'],
  ],
  isTitleDrawn: true,
};

const delivery: Record<OrderStage, StageView> = {
  1: {
    drawing: 'order-confirmation-icon',
    title: 'confirmation.orderSubmitted',
    drawnWords: [
      ['order-text', 'order'],
      ['submited-text', 'submitted'],
    ],
    isTitleDrawn: true,
    note: 'confirmation.waitingForConformation',
  },
  2: {
    drawing: 'confirmation-await-icon',
    title: 'confirmation.boldFlavors',
    drawnWords: [['Await', 'await']],
    note: 'confirmation.estimatedDeliveryTime',
  },
  3: {
    drawing: 'confirmation-pickup-icon',
    title: 'confirmation.picking',
    drawnWords: [['uporder', 'up order']],
    note: 'confirmation.estimatedDeliveryTime',
  },
  4: {
    drawing: 'confirmation-onthe-way-icon',
    title: 'confirmation.onIts',
    drawnWords: [['way-name', 'way']],
    note: 'confirmation.estimatedDeliveryTime',
  },
  5: complete,
};

const backgrounds = { 1: 'plain', 2: 'cooking', 3: 'moving', 4: 'moving', 5: 'complete' } as const;

/** Shown for an unknown status: at least the order exists. */
const received = {
  drawing: 'order-confirmation-icon',
  title: 'confirmation.weGot',
  drawnWords: [
    ['confirmation-your', 'your'],
    ['confirmation-order', 'order'],
  ],
  hasRays: true,
} as const;

/** The top of the confirmation for an order that was not cancelled. */
export const orderStatusView = (
  order: Pick<OrderDetail, 'status' | 'deliveryMode' | 'timeMode' | 'ready'>,
): OrderStatusView => {
  const stage = stageOf(order);
  const time = dateToAMPMTime(order.ready);
  if (order.deliveryMode === serviceConst.dispatchMode) {
    if (!stage)
      return {
        ...received,
        background: 'plain',
        stages: 5,
        note: 'confirmation.estimatedDeliveryTime',
        readyText: time,
      };
    const background = backgrounds[stage];
    const readyText = [undefined, time, time, time, thanks()][stage - 1];
    return { ...delivery[stage], background, stage, stages: 5, readyText };
  }
  if (stage === 5)
    return {
      ...complete,
      background: 'complete',
      drawing: 'confirmation-pickup-icon',
      stage: 3,
      stages: 3,
      stageName: serviceConst.completed,
      readyText: thanks(),
    };
  const isAsap = order.timeMode === 'asap';
  const isCooking = stage !== undefined && stage > 1;
  return {
    ...received,
    ...(isCooking && { drawing: 'confirmation-await-icon' }),
    background: stage === 3 || stage === 4 ? 'moving' : 'plain',
    stage: isCooking ? 2 : 1,
    stages: 3,
    stageName: isCooking ? serviceConst.inProgress : isAsap ? undefined : serviceConst.scheduled,
    note: isAsap ? 'confirmation.seeYouSoon' : 'confirmation.estimatedScheduledPickupTime',
    date: isAsap ? undefined : getConfirmationStatusDateFormat(order.ready),
    readyText: time,
  };
};

const thanks = () => `${t('confirmation.muchas')} ${t('confirmation.graceas')}`.trim();
