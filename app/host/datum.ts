/** Coordinates in degrees. */
export type Point = { latitude: number; longitude: number };

// The ellipsoid of the Chinese datum GCJ-02: its radius in metres, and its eccentricity squared.
const radius = 6378245;
const eccentricity = 0.00669342162296594323;

const sin = (halfTurns: number) => Math.sin(halfTurns * Math.PI);
const radians = (degrees: number) => (degrees * Math.PI) / 180;

const isInChina = ({ latitude, longitude }: Point) =>
  longitude > 72.004 && longitude < 137.8347 && latitude > 0.8293 && latitude < 55.8271;

function metresNorth(x: number, y: number) {
  const slope = -100 + 2 * x + 3 * y + 0.2 * y * y + 0.1 * x * y + 0.2 * Math.sqrt(Math.abs(x));
  const waves =
    20 * sin(6 * x) + 20 * sin(2 * x) + 20 * sin(y) + 40 * sin(y / 3) + 160 * sin(y / 12) + 320 * sin(y / 30);
  return slope + (waves * 2) / 3;
}

function metresEast(x: number, y: number) {
  const slope = 300 + x + 2 * y + 0.1 * x * x + 0.1 * x * y + 0.1 * Math.sqrt(Math.abs(x));
  const waves =
    20 * sin(6 * x) + 20 * sin(2 * x) + 20 * sin(x) + 40 * sin(x / 3) + 150 * sin(x / 12) + 300 * sin(x / 30);
  return slope + (waves * 2) / 3;
}

/**
 * Converts GPS coordinates (WGS-84) to GCJ-02, which Chinese maps and the platform use. Outside China, both are the
 * same.
 */
export function toGcj02(point: Point): Point {
  if (!isInChina(point)) return point;
  const { latitude, longitude } = point;
  const curvature = 1 - eccentricity * Math.sin(radians(latitude)) ** 2;
  const metresPerRadianNorth = (radius * (1 - eccentricity)) / curvature ** 1.5;
  const metresPerRadianEast = (radius / Math.sqrt(curvature)) * Math.cos(radians(latitude));
  const [x, y] = [longitude - 105, latitude - 35];
  return {
    latitude: latitude + metresNorth(x, y) / radians(metresPerRadianNorth),
    longitude: longitude + metresEast(x, y) / radians(metresPerRadianEast),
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
