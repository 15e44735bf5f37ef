/** The name of the app that the feed is in, written with one line. */
export const FeedWordmark = () => (
  <svg className="wvq-wordmark" viewBox="0 0 112 30" aria-hidden="true">
    <path d="M3 14v9m0-5c1-3 5.5-5.5 5.5-1v6m0-5c1-3 5.5-5.5 5.5-1v3.5c0 2 1.3 2.8 3 2.3" />
  </svg>
)
