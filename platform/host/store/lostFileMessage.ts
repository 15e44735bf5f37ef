/**
 * Tells the person how to go on when a design's file is gone.
 */
export const lostFileMessage =
  'A file of this design is missing in the data folder. Put it back, or begin a new design.'
