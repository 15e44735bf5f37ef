/*
 * Repeats one poster for each entry of the wall, with only place and colours changing. The moon is
 * a crescent because a second circle in the paper's colour covers part of it.
 */
import { type ArtProperties, Slogan } from './Slogan'

/**
 * Posters are 92 wide and 98 apart; the outer two run 24 past the 240 wide view box on either
 * side.
 */
const wall = [
  { x: -24, paper: 'var(--butter)', ink: 'var(--ink)', moon: 'var(--tomato)' },
  { x: 74, paper: 'var(--tomato)', ink: 'var(--paper)', moon: 'var(--ink)' },
  { x: 172, paper: 'var(--ultramarine)', ink: 'var(--paper)', moon: 'var(--rose)' },
]

/** The same poster three times on a wall, to be read in passing. */
export const PosterArt = ({ words }: ArtProperties) =>
  wall.map(({ x, paper, ink, moon }) => (
    <g key={x} className="art-sheet" color={ink}>
      <rect x={x} y="14" width="92" height="132" fill={paper} />
      <circle cx={x + 64} cy="118" r="20" fill={moon} />
      <circle cx={x + 56} cy="112" r="17" fill={paper} />
      <Slogan className="art-grotesque is-current" words={words} stacked x={x + 7} y={42} size={32} />
    </g>
  ))
