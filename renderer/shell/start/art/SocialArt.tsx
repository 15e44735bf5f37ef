import { type ArtProperties, Slogan } from './Slogan'

/** A post with a rising sun, the next one of its series behind it. */
export const SocialArt = ({ words }: ArtProperties) => (
  <>
    <g className="art-sheet" transform="rotate(9 150 90)">
      <rect x="96" y="22" width="94" height="118" rx="5" fill="var(--lilac)" />
      <path d="M190 48a34 34 0 0 0 0 68Z" fill="var(--ultramarine)" />
    </g>
    <g className="art-sheet" transform="rotate(-3 110 80)">
      <clipPath id="idea-social">
        <rect x="62" y="18" width="99" height="124" rx="5" />
      </clipPath>
      <g clipPath="url(#idea-social)">
        <rect x="62" y="18" width="99" height="124" fill="var(--ultramarine)" />
        <circle cx="111.5" cy="142" r="62" fill="var(--tomato)" />
        <circle cx="111.5" cy="142" r="46" fill="var(--apricot)" />
        <circle cx="111.5" cy="142" r="30" fill="var(--butter)" />
        <circle cx="111.5" cy="142" r="14" fill="var(--paper)" />
        <Slogan className="art-grotesque" words={words} stacked x={70} y={48} size={31} />
      </g>
    </g>
    <g className="art-sheet">
      <circle cx="166" cy="122" r="15" fill="var(--paper)" />
      <path
        d="M166 129.5c-6-4-8.5-7-8.5-10.3a4.4 4.4 0 0 1 8.5-1.6 4.4 4.4 0 0 1 8.5 1.6c0 3.3-2.5 6.3-8.5 10.3Z"
        fill="var(--tomato)"
      />
    </g>
  </>
)
