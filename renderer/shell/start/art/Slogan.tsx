export interface ArtProperties {
  /** The slogan that stands on the design. */
  readonly words: string
}

interface Properties extends ArtProperties {
  readonly x: number
  /** Baseline of the first line. */
  readonly y: number
  readonly size: number
  /** One word a line, as tight as a headline. */
  readonly stacked?: boolean
  readonly className: string
}

const leading = 0.84

export const Slogan = ({ words, x, y, size, stacked, className }: Properties) => (
  <text className={className} fontSize={size}>
    {(stacked ? words.split(' ') : [words]).map((line, index) => (
      <tspan key={index} x={x} y={y + index * size * leading}>
        {line}
      </tspan>
    ))}
  </text>
)
