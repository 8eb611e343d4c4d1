import type { Point } from '../datum';

export const readPosition = () =>
  new Promise<Point | undefined>((resolve) => {
    if (!navigator.geolocation) return resolve(undefined);
    const found = ({ coords }: GeolocationPosition) => resolve(coords);
    navigator.geolocation.getCurrentPosition(found, () => resolve(undefined), { maximumAge: 60_000 });
  });
