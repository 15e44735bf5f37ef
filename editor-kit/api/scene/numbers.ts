/** How colours outside the printable range are treated. */
export enum ColorRenderingIntent {
  Perceptual = 0,
  RelativeColorimetric = 1,
  Saturation = 2,
  AbsoluteColorimetric = 3,
}

/** How scene strings are packed. */
export enum CompressionFormat {
  None = 0,
  Zstd = 1,
}

export enum CompressionLevel {
  Fastest = 0,
  Default = 1,
  Best = 2,
}
