import type { IdeaTemplate } from 'renderer/rules'
import { BookArt } from './BookArt'
import { CardArt } from './CardArt'
import { DeckArt } from './DeckArt'
import { ListingArt } from './ListingArt'
import { PosterArt } from './PosterArt'
import { SocialArt } from './SocialArt'
import './idea-art.css'

const drawings = {
  social: SocialArt,
  book: BookArt,
  deck: DeckArt,
  card: CardArt,
  listing: ListingArt,
  poster: PosterArt,
} as const

/** A finished design of the kind that the idea would lead to, with its slogan on it. */
export function IdeaArt({ art, words }: Pick<IdeaTemplate, 'art' | 'words'>) {
  const Drawing = drawings[art]
  return (
    <svg className={`idea-art is-${art}`} viewBox="0 0 240 160" aria-hidden="true">
      <Drawing words={words} />
    </svg>
  )
}
