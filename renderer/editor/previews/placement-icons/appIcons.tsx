/*
 * Draws app icons from a table of plain data. Each entry pairs a CSS background with SVG content,
 * and `AppIcon` puts the two together: the background on a span, the content in an svg inside it.
 * The drawings are React elements made once, when the module loads, and shared by every icon that
 * is rendered later. Colours and paths that more than one entry needs stand above the table, so a
 * change there reaches each icon that uses them.
 */
import type { ReactNode } from 'react'

/**
 * The table is checked against this shape with `satisfies`, so an entry that lacks a part fails to
 * compile while its key stays known by name. Drawings may run past the square: the roads of `maps`
 * go from -4 to 64, so that their ends lie outside and are cut at the edge of the svg.
 */
interface AppIconDrawing {
  /**
   * `AppIcon` doesn't show this, and its svg is hidden from screen readers. Whoever wants the name
   * beside an icon reads it from the table.
   */
  readonly name: string
  /**
   * Any value that the CSS `background` property takes, a plain colour or a gradient. It can't
   * move into the drawing as a `fill`, because SVG doesn't accept `linear-gradient()` there.
   */
  readonly ground: string
  /** On a square of 60 units. */
  readonly drawing: ReactNode
}

/**
 * Without an angle a CSS gradient runs downwards, so the first colour is the upper one. `finder`
 * and `instagram` write theirs out, as they need an angle and stops of their own.
 */
const shade = (top: string, bottom: string) => `linear-gradient(${top}, ${bottom})`
/**
 * Serves as a ground and as ink. In `spotify` the arcs have the colour of the ground, so they look
 * cut out of the green disc; changing one without the other would spoil that.
 */
const nearBlack = '#0c0c0d'
/**
 * Shared by `phone` and `messages`; `whatsapp` has a gradient of its own.
 */
const green = shade('#62f57c', '#0bbb2a')

/**
 * Starts at the top middle and runs down the left side to the tail, whose tip is at about 15.9,
 * 46.3. Only the start and the closing curve use absolute coordinates, so moving the shape means
 * changing both, or wrapping it in a transform.
 */
const bubble =
  'M30 14c-10.5 0-18 6.6-18 14.8 0 4.9 2.7 9 6.9 11.7-.2 2.3-1.3 4.3-3 5.8 3.5-.1 6.6-1.3 8.9-3.2 1.7.3 3.4.5 5.2.5 10.5 0 18-6.6 18-14.8S40.5 14 30 14Z'
/**
 * Used at two sizes. `phone` adds a line of the same white, which makes the shape one unit fatter
 * all round and softens its corners. `whatsapp` shrinks it to .64 and then shifts it: the middle
 * of the square, 30, lands at 30 × .64 + 11.2 = 30.4 across and 30 × .64 + 10.2 = 29.4 down, close
 * to the middle of the round bubble at 30.5, 29.5.
 */
const handset =
  'M18.5 14.5l5-1.5L28 22.5 24 26c2 4.5 5.5 8 10 10l3.5-4 9.5 4.5-1.5 5c-.6 2-2.3 3-4.3 2.8C27 43.3 16.7 33 15.7 18.8c-.2-2 .8-3.7 2.8-4.3Z'
/**
 * In clockwise order from the top: `photos` turns each petal by its index times 45 degrees, so the
 * third, at index 2, points right at 90. Eight petals fill the 360 degrees exactly; a ninth would
 * lie on the first unless the angle changes too. The colours are also the React keys, so no two
 * may be equal. Neighbours overlap near the middle, where `multiply` mixes their colours, which
 * makes the order visible there as well.
 */
const petals = ['#fdc129', '#f98a2c', '#ee4b4a', '#d94a9c', '#9a5fc4', '#4f7fe0', '#35b6c9', '#7cc552']

/** The apps that a page's own icon stands among. */
export const appIcons = {
  phone: {
    name: 'Phone',
    ground: green,
    drawing: <path d={handset} fill="#fff" stroke="#fff" strokeWidth="2" strokeLinejoin="round" />,
  },
  messages: { name: 'Messages', ground: green, drawing: <path d={bubble} fill="#fff" /> },
  mail: {
    name: 'Mail',
    ground: shade('#1ea1fd', '#1a68ee'),
    drawing: (
      <>
        <rect x="10.5" y="16.5" width="39" height="27" rx="4.5" fill="#fff" />
        <path
          d="M12.5 19.5 27.6 31.2a4 4 0 0 0 4.8 0L47.5 19.5"
          fill="none"
          stroke="#1c7cf3"
          strokeWidth="2"
          strokeLinecap="round"
        />
      </>
    ),
  },
  safari: {
    name: 'Safari',
    ground: '#fff',
    drawing: (
      <>
        <circle cx="30" cy="30" r="25" fill="#1a8cf6" />
        <circle cx="30" cy="30" r="21.5" fill="none" stroke="#fff" strokeWidth="3" strokeDasharray=".7 2.114" />
        <path d="M45.5 14.5 32.6 32.6 27.4 27.4Z" fill="#f4433a" />
        <path d="M14.5 45.5 27.4 27.4 32.6 32.6Z" fill="#fff" />
      </>
    ),
  },
  music: {
    name: 'Music',
    ground: shade('#fb5c74', '#fa233b'),
    drawing: (
      <g fill="#fff">
        <path d="M23 19.2 43.5 14.5v5.8L23 25Z" />
        <path d="M23 20h3v21.5h-3ZM40.5 16h3v21h-3Z" />
        <ellipse cx="20.8" cy="41.5" rx="5.3" ry="4.4" />
        <ellipse cx="38.3" cy="37.3" rx="5.3" ry="4.4" />
      </g>
    ),
  },
  photos: {
    name: 'Photos',
    ground: '#fff',
    drawing: petals.map((color, index) => (
      <rect
        key={color}
        x="24"
        y="8"
        width="12"
        height="20.5"
        rx="6"
        fill={color}
        opacity=".9"
        transform={`rotate(${index * 45} 30 30)`}
        style={{ mixBlendMode: 'multiply' }}
      />
    )),
  },
  camera: {
    name: 'Camera',
    ground: shade('#e6e6ea', '#bdbdc4'),
    drawing: (
      <>
        <path
          d="M14 20.5h7l2.6-4.3c.4-.7 1.1-1.1 1.9-1.1h9c.8 0 1.5.4 1.9 1.1l2.6 4.3h7a3.5 3.5 0 0 1 3.5 3.5v16.5a3.5 3.5 0 0 1-3.5 3.5H14a3.5 3.5 0 0 1-3.5-3.5V24a3.5 3.5 0 0 1 3.5-3.5Z"
          fill="#2c2c31"
        />
        <circle cx="30" cy="31.5" r="7.5" fill="none" stroke="#e9e9ee" strokeWidth="2.4" />
        <circle cx="43.5" cy="25.2" r="1.4" fill="#f7c948" />
      </>
    ),
  },
  weather: {
    name: 'Weather',
    ground: shade('#2377e6', '#74c8fc'),
    drawing: (
      <>
        <circle cx="22.5" cy="23.5" r="9.5" fill="#ffd53e" />
        <path
          d="M22.5 44a7.5 7.5 0 0 1-.5-15 11 11 0 0 1 20.6-1.2A8.2 8.2 0 0 1 43 44Z"
          fill="#fff"
          fillOpacity=".97"
        />
      </>
    ),
  },
  clock: {
    name: 'Clock',
    ground: nearBlack,
    drawing: (
      <>
        <circle cx="30" cy="30" r="23.5" fill="#fff" />
        <path d="M30 10.5v3M49.5 30h-3M30 49.5v-3M10.5 30h3" stroke="#9a9aa0" strokeWidth="1.6" strokeLinecap="round" />
        <path d="M30 30 19.5 23.5M30 30l11.5-11.5" stroke={nearBlack} strokeWidth="3" strokeLinecap="round" />
        <path d="M30 30 33.5 47" stroke="#ff9500" strokeWidth="1.4" strokeLinecap="round" />
        <circle cx="30" cy="30" r="2.2" fill="#ff9500" />
      </>
    ),
  },
  calendar: {
    name: 'Calendar',
    ground: '#fff',
    drawing: (
      <g textAnchor="middle">
        <text x="30" y="17.5" fill="#fb3b30" fontSize="10.5" fontWeight="600" letterSpacing=".3">
          SAT
        </text>
        <text x="30" y="49" fill="#111" fontSize="36" fontWeight="300" letterSpacing="-1.5">
          10
        </text>
      </g>
    ),
  },
  notes: {
    name: 'Notes',
    ground: '#fff',
    drawing: (
      <>
        <path d="M0 0h60v17H0Z" fill="#fccb2f" />
        <path d="M0 17h60" stroke="#d9a514" strokeWidth="1" strokeDasharray="1.2 2.4" />
        <path d="M9 28h42M9 38h42M9 48h26" stroke="#c9c9ce" strokeWidth="1.8" strokeLinecap="round" />
      </>
    ),
  },
  settings: {
    name: 'Settings',
    ground: shade('#b1b1b7', '#77777e'),
    drawing: (
      <g fill="none" stroke="#f4f4f7">
        <circle cx="30" cy="30" r="19" strokeWidth="4" strokeDasharray="3.73 3.73" />
        <circle cx="30" cy="30" r="15.5" strokeWidth="3.5" />
        <circle cx="30" cy="30" r="5" strokeWidth="3" />
        <path d="M30 25V15M25.7 32.5 17 37.5M34.3 32.5 43 37.5" strokeWidth="2.6" />
      </g>
    ),
  },
  appstore: {
    name: 'App Store',
    ground: shade('#1ac8fc', '#1b6cf2'),
    drawing: (
      <path
        d="M33 14.5 18.5 40.5M27 14.5 42 41M12.5 34.5H47.5"
        fill="none"
        stroke="#fff"
        strokeWidth="4.3"
        strokeLinecap="round"
      />
    ),
  },
  maps: {
    name: 'Maps',
    ground: '#e6efe0',
    drawing: (
      <>
        <path d="M38 60c1-10 9-17 22-18v18Z" fill="#7cc4f7" />
        <path d="M0 0h20L0 24Z" fill="#bfe0ae" />
        <path d="M-4 44 64 14M18-4l22 68" stroke="#fff" strokeWidth="7.5" />
        <path d="M-4 22 64 50" stroke="#fbd14b" strokeWidth="6" />
        <path d="M33 37.5c-6-7.3-9-11.7-9-16a9 9 0 0 1 18 0c0 4.3-3 8.7-9 16Z" fill="#f2463a" />
        <circle cx="33" cy="21.3" r="3.3" fill="#fff" />
      </>
    ),
  },
  finder: {
    name: 'Finder',
    ground: 'linear-gradient(90deg, #2aa9f8 50%, #e8f1fb 50%)',
    drawing: (
      <g fill="none" stroke="#14324c" strokeWidth="2.4" strokeLinecap="round">
        <path d="M34.5 4C28.5 13 26.5 22 26.3 32.5h6.2c-.1 8.5 1 16 3.5 23.5" />
        <path d="M17 20v5.5M44 20v5.5M11 38.5c10.5 9.5 28 9.5 38.5 0" />
      </g>
    ),
  },
  instagram: {
    name: 'Instagram',
    ground: 'linear-gradient(45deg, #fdc13f, #f5413d 40%, #c8309d 70%, #6f3fd9)',
    drawing: (
      <>
        <g fill="none" stroke="#fff" strokeWidth="3.5">
          <rect x="13" y="13" width="34" height="34" rx="10" />
          <circle cx="30" cy="30" r="8" />
        </g>
        <circle cx="39.7" cy="20.3" r="2.2" fill="#fff" />
      </>
    ),
  },
  whatsapp: {
    name: 'WhatsApp',
    ground: shade('#5df777', '#1fbd53'),
    drawing: (
      <>
        <path
          d="M30.5 11a18.5 18.5 0 0 0-16 27.8L11.5 49l10.5-2.8A18.5 18.5 0 1 0 30.5 11Z"
          fill="#fff"
          stroke="#fff"
          strokeWidth="1.5"
          strokeLinejoin="round"
        />
        <path d={handset} fill="#27c65a" transform="translate(11.2 10.2) scale(.64)" />
      </>
    ),
  },
  spotify: {
    name: 'Spotify',
    ground: nearBlack,
    drawing: (
      <>
        <circle cx="30" cy="30" r="20.5" fill="#1ed760" />
        <g fill="none" stroke={nearBlack} strokeLinecap="round">
          <path d="M18.5 24.2c8.3-2.5 17.3-1.7 24 2.3" strokeWidth="3.6" />
          <path d="M19.7 31c7-2 14.5-1.3 20.3 2.2" strokeWidth="3.1" />
          <path d="M20.7 37.4c5.8-1.6 11.9-1 16.8 1.9" strokeWidth="2.6" />
        </g>
      </>
    ),
  },
  youtube: {
    name: 'YouTube',
    ground: '#fff',
    drawing: (
      <>
        <rect x="9" y="15.5" width="42" height="29" rx="8" fill="#f00" />
        <path d="M25.5 23.3v13.4L37 30Z" fill="#fff" stroke="#fff" strokeWidth="1" strokeLinejoin="round" />
      </>
    ),
  },
  tiktok: {
    name: 'TikTok',
    ground: nearBlack,
    drawing: (
      <g fill="none" strokeWidth="5.2">
        {[
          ['#25f4ee', -1.5],
          ['#fe2c55', 1.5],
          ['#fff', 0],
        ].map(([color, aside]) => (
          <path
            key={color}
            d="M33.5 12.5V37a7.8 7.8 0 1 1-7.8-7.8M33.5 12.5c.6 6 4.8 10 11 10.4"
            stroke={String(color)}
            transform={`translate(${aside} ${aside})`}
          />
        ))}
      </g>
    ),
  },
  netflix: {
    name: 'Netflix',
    ground: nearBlack,
    drawing: (
      <g fill="none" stroke="#e50914" strokeWidth="7">
        <path d="M21.5 12v36M38.5 12v36" opacity=".72" />
        <path d="M21.5 12 38.5 48" />
      </g>
    ),
  },
} as const satisfies Readonly<Record<string, AppIconDrawing>>

/**
 * Follows the table by itself: a new entry adds its key here. This depends on `satisfies`; with a
 * type annotation of `Record<string, …>` on the table this would widen to `string`, and `AppIcon`
 * would accept names that have no entry.
 */
export type AppIconName = keyof typeof appIcons

/**
 * Sets no size of its own. The drawing scales with the box that the style sheet gives the svg,
 * since its coordinates refer only to the `viewBox`.
 */
export function AppIcon({ app }: { readonly app: AppIconName }) {
  // There is no fallback icon: a name from outside the table, let through by a cast, would throw
  // here.
  const { ground, drawing } = appIcons[app]
  // The same icon may appear many times in one document, because the drawings contain no ids that
  // could clash. A drawing that needs an SVG gradient or a clip path would end that, as its id
  // would be repeated with each icon.
  return (
    <span className="wvq-app" style={{ background: ground }}>
      <svg viewBox="0 0 60 60" aria-hidden="true">
        {drawing}
      </svg>
    </span>
  )
}
