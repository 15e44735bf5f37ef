interface Properties {
  readonly words: readonly string[]
  readonly x: number
  /** Baseline of the first line. */
  readonly y: number
  readonly size: number
  readonly leading?: number
  readonly className: string
}

/** One word a line, set as tight as a headline. */
export const Lines = ({ words, x, y, size, leading = 0.86, className }: Properties) => (
  <text className={className} fontSize={size}>
    {words.map((word, index) => (
      <tspan key={index} x={x} y={y + index * size * leading}>
        {word}
      </tspan>
    ))}
  </text>
)

export interface ArtProperties {
  readonly words: readonly string[]
}
