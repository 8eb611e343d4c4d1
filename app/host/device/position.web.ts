import type { Point } from '../datum';

export const readPosition = () =>
  new Promise<Point | undefined>((resolve) => {
    if (!navigator.geolocation) return resolve(undefined);
    const found = ({ coords }: GeolocationPosition) => resolve(coords);
    // Who was too far away for a source drives on and tries again at once.
    navigator.geolocation.getCurrentPosition(found, () => resolve(undefined), { maximumAge: 5_000 });
  });
