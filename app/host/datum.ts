/** Coordinates in degrees. */
export type Point = { latitude: number; longitude: number };

// The ellipsoid of the Chinese datum GCJ-02: its radius in metres, and its eccentricity squared.
const equatorialRadius = 6378245;
const eccentricitySquared = 0.00669342162296594323;

const sinPi = (halfTurns: number) => Math.sin(halfTurns * Math.PI);
export const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

const isInChina = ({ latitude, longitude }: Point) =>
  longitude > 72.004 && longitude < 137.8347 && latitude > 0.8293 && latitude < 55.8271;

function getMetresNorth(x: number, y: number) {
  const polynomial = -100 + 2 * x + 3 * y + 0.2 * y * y + 0.1 * x * y + 0.2 * Math.sqrt(Math.abs(x));
  const waveSum =
    20 * sinPi(6 * x) +
    20 * sinPi(2 * x) +
    20 * sinPi(y) +
    40 * sinPi(y / 3) +
    160 * sinPi(y / 12) +
    320 * sinPi(y / 30);
  return polynomial + (waveSum * 2) / 3;
}

function getMetresEast(x: number, y: number) {
  const polynomial = 300 + x + 2 * y + 0.1 * x * x + 0.1 * x * y + 0.1 * Math.sqrt(Math.abs(x));
  const waveSum =
    20 * sinPi(6 * x) +
    20 * sinPi(2 * x) +
    20 * sinPi(x) +
    40 * sinPi(x / 3) +
    150 * sinPi(x / 12) +
    300 * sinPi(x / 30);
  return polynomial + (waveSum * 2) / 3;
}

/**
 * Converts GPS coordinates (WGS-84) to GCJ-02, which Chinese maps and the platform use. Outside China, both are the
 * same.
 */
export function toGcj02(point: Point): Point {
  if (!isInChina(point)) return point;
  const { latitude, longitude } = point;
  const curvatureFactor = 1 - eccentricitySquared * Math.sin(toRadians(latitude)) ** 2;
  const metresPerRadianNorth = (equatorialRadius * (1 - eccentricitySquared)) / curvatureFactor ** 1.5;
  const metresPerRadianEast = (equatorialRadius / Math.sqrt(curvatureFactor)) * Math.cos(toRadians(latitude));
  const [x, y] = [longitude - 105, latitude - 35];
  return {
    latitude: latitude + getMetresNorth(x, y) / toRadians(metresPerRadianNorth),
    longitude: longitude + getMetresEast(x, y) / toRadians(metresPerRadianEast),
  };
}

/**
 * Converts GCJ-02 back to WGS-84, accurate to within a metre. This works because the offset between the two hardly
 * changes within a few hundred metres.
 */
export function toWgs84(point: Point): Point {
  let guess = point;
  for (let iteration = 0; iteration < 3; iteration++) {
    const convertedGuess = toGcj02(guess);
    guess = {
      latitude: guess.latitude + point.latitude - convertedGuess.latitude,
      longitude: guess.longitude + point.longitude - convertedGuess.longitude,
    };
  }
  return guess;
}
