/*
 * Draws a large slide, clipped to its rounded frame, above a row of four small ones. The marks on
 * the small slides have fixed coordinates and are painted after the row, so they don't move with
 * it.
 */
import { type ArtProperties, Slogan } from './Slogan'

/**
 * With a step of 44 and a width of 40 they start at 34, 78, 122 and 166, and the last ends at 206,
 * level with the large slide. Colours serve as keys and must differ.
 */
const nextSlides = ['var(--butter)', 'var(--tomato)', 'var(--mint)', 'var(--paper)']

/** The first slide of a talk, and those to come below it. */
export const DeckArt = ({ words }: ArtProperties) => (
  <>
    <g className="art-sheet">
      <clipPath id="idea-deck">
        <rect x="34" y="17" width="172" height="97" rx="4" />
      </clipPath>
      <g clipPath="url(#idea-deck)">
        <rect x="34" y="17" width="172" height="97" fill="var(--ink)" />
        <path d="M206 114V54a60 60 0 0 0-60 60Z" fill="var(--tomato)" />
        <path d="M206 54V17h-37a37 37 0 0 0 37 37Z" fill="var(--butter)" />
        <circle cx="155" cy="40" r="11" fill="var(--mint)" />
        <Slogan className="art-grotesque" words={words} x={45} y={102} size={35} />
      </g>
    </g>
    {nextSlides.map((color, index) => (
      <rect key={color} x={34 + index * 44} y="124" width="40" height="22.5" rx="2.5" fill={color} />
    ))}
    <path d="M42 140l8-9 6 5 10-8" fill="none" stroke="var(--ink)" strokeWidth="2" strokeLinecap="round" />
    <circle cx="98" cy="135" r="6" fill="var(--paper)" />
    <path d="M130 146.5v-9h7v9ZM140 146.5v-14h7v14Z" fill="var(--moss)" />
    <path d="M172 131h16M172 136h24M172 141h12" stroke="var(--ink)" strokeWidth="2" strokeLinecap="round" />
  </>
)
