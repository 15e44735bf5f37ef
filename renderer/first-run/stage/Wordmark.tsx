/**
 * Shows the logo that the steps put above their copy.
 */
export const Wordmark = () => <img className="wordmark" src="./brand/brisel-logo.svg" alt="Brisel" />
