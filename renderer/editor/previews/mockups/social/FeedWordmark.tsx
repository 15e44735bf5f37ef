/**
 * Builds a wordmark from SVG path strings and draws it four times, each copy a little further
 * right and up, which widens strokes according to their direction. The helpers place a letter
 * shape that occurs more than once at a given x.
 */
const n = (x: number) =>
  `M${x} 14.2c.3 3 .1 5.6-.3 8.6m.2-4.6c1.2-2.8 3.2-4.6 4.8-4.2 1.7.4 1.3 2.5 1.1 4.3-.2 2.3-.2 4.2 1.3 4.4 1 .1 2-.8 2.7-1.9`
/**
 * Just the starting point is absolute and the curves after it are relative, so x moves the whole
 * shape: 59.5 starts it at 66.1.
 */
const bowl = (x: number) => `M${x + 6.6} 15.3c-1.5-1.9-6.8-1.3-6.9 3.6-.1 4.9 5.2 4.9 6.9-.4`
const a = (x: number) => `${bowl(x)}M${x + 6.8} 14.3c-.2 2.2-.4 4.3-.3 6 .1 2.9 2.5 3.2 4.3.8`

/**
 * The pieces are joined without a separator, so each must start with its own absolute M.
 */
const letters = [
  'M2.6 9.6c.6-3.8 6-4.9 10.4-3.3M10.2 6.3c.2 5.7.3 9.9-.8 13.1-1 3-4.3 4.4-6.3 2.3',
  n(17),
  'M36.6 13.6c-.6-1.4-4.4-1.3-4.6 1-.2 2.6 5.1 2.7 4.8 5.7-.3 3-5 3.2-6.3.9M27.9 21c1.6-1 3-3 4-5.6',
  'M43.6 7.5c-.2 4.7-.6 8.5-.6 11.8 0 3.8 2.9 4.4 5.2 1.8M39.3 13.8c2.8.2 5.6 0 8.2-.5M36.8 20.5c2-.8 4.6-3 6.3-6.5',
  a(48.5),
  `${bowl(59.5)}M66.3 14.3c0 4.6.2 9.4-.6 12.3-1 3.7-5.5 3.8-6.3 1.2-.7-2.3 3.8-4.2 8.9-6.6`,
  'M71.2 14.2c.3 3 .1 5.6-.3 8.6m.2-4.5c1.2-2.8 2.8-4.8 5.6-4.1',
  a(77),
  'M90.2 14.2c.3 3 .1 5.6-.3 8.6m.2-4.6c1-2.8 2.7-4.6 4.2-4.2 1.6.4 1.1 2.5 1 4.3l-.3 4.5',
  'M95.3 18.2c1-2.8 2.7-4.6 4.2-4.2 1.6.4 1.2 2.5 1 4.3-.2 2.3-.2 4.2 1.3 4.4 1 .1 2-.8 2.7-1.9',
].join('')

/** The slant of a pen whose broad edge makes some strokes wider than others. */
const pen = [0, 0.4, 0.8, 1.2]

/** The name of the app that the feed is in, written by hand. */
export const FeedWordmark = () => (
  <svg className="wvq-wordmark" viewBox="4 4 106 26" aria-label="Instagram" role="img">
    <g transform="skewX(-10) translate(5 0)">
      {pen.map((aside) => (
        <path key={aside} d={letters} transform={`translate(${aside} ${-aside * 0.55})`} />
      ))}
    </g>
  </svg>
)
