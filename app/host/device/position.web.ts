import type { Point } from '../datum';

export const readPosition = () =>
  new Promise<Point | undefined>((resolve) => {
    if (!navigator.geolocation) return resolve(undefined);
    const onSuccess = ({ coords }: GeolocationPosition) => resolve(coords);
    // A driver who was too far away to grab a cargo source drives closer and tries again immediately, so an older
    // position would be wrong.
    navigator.geolocation.getCurrentPosition(onSuccess, () => resolve(undefined), { maximumAge: 5_000 });
  });
