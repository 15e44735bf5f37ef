/*
 * Draws the card first and the envelope after it, so that the envelope covers the card's lower
 * part and the ends of the stems. The flowers come from one list and share one shape.
 */
import { type ArtProperties, Slogan } from './Slogan'

/**
 * Each stem runs from y + 10 down to 118, so the first from 80, and lean then turns flower and
 * stem about 118 118. The colour is also the React key, so no two may match.
 */
const tulips = [
  { x: 95, y: 70, color: 'var(--rose)', lean: -10 },
  { x: 118, y: 60, color: 'var(--tomato)', lean: 0 },
  { x: 141, y: 70, color: 'var(--butter)', lean: 10 },
]

/** A greeting card with three tulips, half out of its envelope. */
export const CardArt = ({ words }: ArtProperties) => (
  <>
    <g className="art-sheet" transform="rotate(3 118 70)">
      <rect x="70" y="12" width="96" height="128" rx="4" fill="var(--moss)" />
      {tulips.map(({ x, y, color, lean }) => (
        <g key={color} transform={`rotate(${lean} 118 118)`}>
          <path d={`M${x} ${y + 10}V118`} stroke="var(--mint)" strokeWidth="2.5" />
          <path
            d={`M${x - 11} ${y - 13}l6 7 5-10 5 10 6-7v11a11 11 0 0 1-22 0Z`}
            fill={color}
            stroke={color}
            strokeLinejoin="round"
          />
        </g>
      ))}
      <Slogan className="art-serif is-centred" words={words} x={118} y={33} size={23} />
    </g>
    <g className="art-sheet">
      <path d="M40 101h160v70H40Z" fill="var(--paper)" />
      <path d="M40 101l70 38a20 20 0 0 0 20 0l70-38" fill="none" stroke="var(--ink)" strokeOpacity="0.16" />
    </g>
  </>
)
