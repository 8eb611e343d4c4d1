import type { AnyParams } from '@/app/navigation';

/** Routes that other screens open already and whose screens are still to be built; the list only shrinks. */
export const pending = ['ForwardingSource', 'PayOrder'] as const;

declare module '@/app/navigation/routes' {
  interface RouteParams extends Record<(typeof pending)[number], AnyParams> {}
}
