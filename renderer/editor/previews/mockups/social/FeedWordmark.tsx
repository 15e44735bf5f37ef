const m = (x: number) => `M${x} 14v9m0-5.4c1-2.9 5.4-5.1 5.4-.6v6m0-5.4c1-2.9 5.4-5.1 5.4-.6v3.3c0 2 1.3 2.9 3.1 1.8`

const letters = [
  m(3),
  'M22.8 13.7a4.6 4.8 0 1 0 .1 0c2 1.5 3.6 1.5 5.3.6',
  m(31.2),
  'M46.4 19.8c4 .3 7.2-1.3 7.2-3.7 0-3.4-7.3-3-7.3 2.4 0 5.4 6.2 5.6 9 2.4',
  'M58.5 14v9m0-5.4c1-2.9 5.8-5.1 5.8-.6v3.3c0 2 1.3 2.9 3.1 1.8',
  'M72 6.5v13c0 3.6 2.6 4.3 4.9 2.4M68.5 13.6h7.6',
  'M86.2 15.2c-1.5-2-6.2-1.9-6.2.7 0 2.7 6.4 1.8 6.4 4.7 0 2.9-5.4 3.2-7.2.9',
].join('')

/** The name of the app that the feed is in, written by hand. */
export const FeedWordmark = () => (
  <svg className="wvq-wordmark" viewBox="2 2 90 26" aria-hidden="true">
    <path d={letters} transform="skewX(-8) translate(4 0)" />
  </svg>
)
