/*
 * Draws the book in layers, as later shapes cover earlier ones: cover and pages, the picture on
 * the left, the small picture and slogan on the right, then the fold's line and shade over it all.
 * The clip's id has to differ from those of the other drawings, since url(#…) looks it up in the
 * whole document.
 */
import { type ArtProperties, Slogan } from './Slogan'

/**
 * Fills the page and also clips the picture, whose shapes run from x 30 to 122, past the page's 36
 * to 120.
 */
const leftPage = 'M120 30C98 20 64 19 36 26v98c28-7 62-6 84 4Z'
/**
 * Mirrors the left page about the fold at x 120, so a change to one curve needs the opposite
 * change here.
 */
const rightPage = 'M120 30c22-10 56-11 84-4v98c-28-7-62-6-84 4Z'

/** An open photo book: a picture over the whole left page, a small one with its caption on the right. */
export const BookArt = ({ words }: ArtProperties) => (
  <>
    <g className="art-sheet">
      <path d="M32 30v102c30-7 64-6 88 4 24-10 58-11 88-4V30Z" fill="var(--tomato)" />
      <path d={leftPage} fill="var(--paper)" />
      <path d={rightPage} fill="var(--paper)" />
    </g>
    <clipPath id="idea-book">
      <path d={leftPage} />
    </clipPath>
    <g clipPath="url(#idea-book)">
      <path d="M30 0h92v80H30Z" fill="var(--apricot)" />
      <circle cx="84" cy="62" r="20" fill="var(--tomato)" />
      <path d="M30 74h92v60H30Z" fill="var(--ultramarine)" />
      <path d="M68 82h32M74 90h20M79 98h10" stroke="var(--apricot)" strokeWidth="3" strokeLinecap="round" />
      <path d="M30 104c24-10 52 2 92-8v50H30Z" fill="var(--butter)" />
      <path d="M52 66v-22l13 22ZM48 69h21l-5 6H53Z" fill="var(--paper)" />
    </g>
    <path d="M136 44c16-5 34-6 52-4v40c-18-2-36-1-52 4Z" fill="var(--mint)" />
    <path d="M136 70c12-16 22-14 30-4 6-8 14-9 22-2v16c-18-2-36-1-52 4Z" fill="var(--moss)" />
    <g transform="rotate(-3 160 100)">
      <Slogan className="art-serif" words={words} x={137} y={103} size={13} />
    </g>
    <path d="M120 30v98" stroke="var(--ink)" strokeOpacity="0.16" strokeWidth="1.5" />
    <path d="M120 30c-6-3-12-5-18-6v97c6 1 12 3 18 7Z" fill="var(--ink)" opacity="0.08" />
  </>
)
