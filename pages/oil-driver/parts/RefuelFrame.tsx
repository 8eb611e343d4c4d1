import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';

import { useStore } from '@/app/stores';
import { PayCodeFrame } from '@/business/paycode';

import type { CardKind } from '../records';

const framePropsByKind = {
  0: { title: '中石油电子油卡', backgroundColors: ['#FF9433', '#D92B33'] },
  1: { title: 'Velmor电子油卡', backgroundColors: ['#4799F9', '#2B66F6'] },
} as const;

type RefuelFrameProps = { kind: CardKind; onReload: () => Promise<unknown>; children: ReactNode };

/** The frame around the pay code. Its title and colours depend on the type of fuel card. */
export const RefuelFrame = observer(function RefuelFrame({ kind, ...props }: RefuelFrameProps) {
  const { cnpcServiceMobile: number } = useStore().basicStore;
  // The platform's code for this article ends with a space.
  return (
    <PayCodeFrame
      {...framePropsByKind[kind]}
      articleCode="oildescription "
      hotline={{ name: '油卡服务热线', number }}
      {...props}
    />
  );
});
