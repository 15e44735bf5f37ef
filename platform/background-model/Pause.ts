/**
 * Called between pieces of work of some hundredths of a second, by those who have to answer others meanwhile. It may end the work
 * by failing.
 */
export type Pause = () => Promise<void>
