import type { SVGProps } from 'react'

/** In the colour of the text around, with a dot of the maker's own. */
const dotColor = '#ff7a3d'

const lines = {
  fill: 'none',
  stroke: 'currentColor',
  strokeLinecap: 'round',
  strokeLinejoin: 'round',
} as const

/** The name of the editor kit. */
export const CreditsLogo = (attributes: SVGProps<SVGSVGElement>) => (
  <svg aria-hidden="true" width={120} height={25} viewBox="0 0 120 25" {...attributes}>
    <path
      {...lines}
      strokeWidth={3.4}
      d="M6 3v16q0 4.3 4.5 4.3M2 8.7h9.5M18.5 8.7v14.6M18.5 16q0-7.3 7.5-7.3M31.4 16h14.4a7.3 7.3 0 1 0-2.4 5.4M53 2v21.3M59.5 8.7l7 14.6 7-14.6M94.3 16a7.3 7.3 0 1 1-14.6 0a7.3 7.3 0 1 1 14.6 0"
    />
    <circle cx={104} cy={21} r={3} fill={dotColor} />
  </svg>
)

/** The name of its maker. */
export const MakerLogo = (attributes: SVGProps<SVGSVGElement>) => (
  <svg aria-hidden="true" width={58} height={13} viewBox="0 0 58 13" {...attributes}>
    <path
      {...lines}
      strokeWidth={1.7}
      d="M1.5 4.5h6l-6 7.2h6.2M10.7 8.1h7.2a3.6 3.6 0 1 0-1.2 2.7M21.4 1v10.7M24.6 4.5l3.4 7.2 3.4-7.2M41.6 8.1a3.6 3.6 0 1 1-7.2 0a3.6 3.6 0 1 1 7.2 0M41.6 4.5v7.2M45.5 4.5v7.2M45.5 8q0-3.5 3-3.5t3 3.5v3.7"
    />
    <circle cx={56} cy={10.8} r={1.5} fill={dotColor} />
  </svg>
)
