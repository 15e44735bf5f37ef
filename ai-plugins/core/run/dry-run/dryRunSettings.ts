/** Where made-up pictures and films come from: addresses beside the page, unless a build names others. */
export const dryRunSettings = {
  /** Answers `/<width>x<height>/<background>/<foreground>?text=<caption>` with a plain picture of that size. */
  placeholderImageServiceUrl: 'placeholder-pictures',
  /** Any short MP4. */
  dryRunSampleVideoUrl: 'samples/clips/wide.mp4',
}
