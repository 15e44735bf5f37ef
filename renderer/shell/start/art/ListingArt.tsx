import { type ArtProperties, Slogan } from './Slogan'

/** Three store screenshots in a row; the middle one speaks. */
export const ListingArt = ({ words }: ArtProperties) => (
  <>
    <g className="art-sheet">
      <rect x="14" y="28" width="62" height="116" rx="7" fill="var(--ultramarine)" />
      <rect x="164" y="28" width="62" height="116" rx="7" fill="var(--moss)" />
    </g>
    <path d="M24 144V78a7 7 0 0 1 7-7h28a7 7 0 0 1 7 7v66Z" fill="var(--ink)" />
    <path d="M27 144V78a4 4 0 0 1 4-4h28a4 4 0 0 1 4 4v66Z" fill="var(--lilac)" />
    <path d="M33 128V108M41 128V98M49 128v-16M57 128V90" stroke="var(--ultramarine)" strokeWidth="4.5" />
    <path d="M24 42h30M24 50h20" stroke="var(--paper)" strokeWidth="4" strokeLinecap="round" />
    <path d="M174 144V78a7 7 0 0 1 7-7h28a7 7 0 0 1 7 7v66Z" fill="var(--ink)" />
    <path d="M177 144V78a4 4 0 0 1 4-4h28a4 4 0 0 1 4 4v66Z" fill="var(--mint)" />
    <circle cx="195" cy="100" r="13" fill="var(--butter)" />
    <path d="M177 122c10-12 22-8 36-4v26h-36Z" fill="var(--moss)" />
    <path d="M174 42h34M174 50h24" stroke="var(--paper)" strokeWidth="4" strokeLinecap="round" />
    <g className="art-sheet">
      <rect x="82" y="14" width="76" height="138" rx="8" fill="var(--tomato)" />
      <path d="M94 152V74a9 9 0 0 1 9-9h34a9 9 0 0 1 9 9v78Z" fill="var(--ink)" />
      <path d="M97.5 152V74a5.5 5.5 0 0 1 5.5-5.5h34a5.5 5.5 0 0 1 5.5 5.5v78Z" fill="var(--paper)" />
    </g>
    <Slogan className="art-grotesque is-centred" words={words} stacked x={120} y={36} size={20} />
    <path d="M103 83a6 6 0 0 1 6-6h15a6 6 0 0 1 0 12h-15l-6 4Z" fill="var(--lilac)" />
    <path d="M137 103a6 6 0 0 0-6-6h-12a6 6 0 0 0 0 12h12l6 4Z" fill="var(--ultramarine)" />
    <circle cx="120" cy="134" r="14" fill="var(--butter)" />
    <path
      d="M115 130v2M125 130v2M113.5 136.5a7.5 7.5 0 0 0 13 0"
      fill="none"
      stroke="var(--ink)"
      strokeWidth="2.2"
      strokeLinecap="round"
    />
  </>
)
