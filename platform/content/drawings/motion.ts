/** Animations and transitions as still pictures, for their cards: halfway, with a trace of where things come from. */
export const motionSide = 120

const violet = '#6d5cff'
const coral = '#ff7a5c'
const ground = '#eef0f6'

/**
 * Transforms work from right to left: a subject is first scaled about the card's middle, then
 * moved. The opacity lies on the group, so overlapping parts fade as one, and an empty transform
 * changes the opacity alone.
 */
const copy = (subject: string, transform: string, opacity = 1) =>
  `<g transform="${transform}" opacity="${opacity}">${subject}</g>`
/** From where it was to where it is. */
const trail = (subject: string, transforms: readonly string[]) =>
  transforms.map((transform, index) => copy(subject, transform, ((index + 1) / transforms.length) ** 2)).join('')
const line = (path: string, color = violet) =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/>`
/**
 * The filter reaches one box size beyond the content on each side; the usual margin of a tenth
 * would cut the blur off. The id carries the strength, so two strengths can stand in one drawing.
 */
const blurred = (content: string, strength: number) =>
  `<filter id="b${strength}" x="-1" y="-1" width="3" height="3"><feGaussianBlur stdDeviation="${strength}"/></filter><g filter="url(#b${strength})">${content}</g>`
/**
 * The clip lies on the outer group. A transform inside the content moves the picture behind a
 * window that stays, while copy around the result moves both. Ids must differ within one drawing.
 */
const within = (id: string, clip: string, content: string) =>
  `<clipPath id="${id}">${clip}</clipPath><g clip-path="url(#${id})">${content}</g>`
/** Clear where the gradient is black. Places are parts of the card's width. */
const faded = (id: string, stops: readonly (readonly [place: number, light: string])[], content: string) =>
  `<linearGradient id="g${id}" gradientUnits="userSpaceOnUse" x1="-60" x2="60" y1="0" y2="0">${stops.map(([place, light]) => `<stop offset="${place}" stop-color="${light}"/>`).join('')}</linearGradient><mask id="m${id}" maskUnits="userSpaceOnUse" x="-60" y="-60" width="120" height="120"><rect x="-60" y="-60" width="120" height="120" fill="url(#g${id})"/></mask><g mask="url(#m${id})">${content}</g>`

const letter = (path: string) =>
  `<path d="${path}" fill="none" stroke="${violet}" stroke-width="4.6" stroke-linejoin="round" stroke-linecap="round"/>`
const a = letter('M-7 9L0 -9L7 9M-4.5 3.5H4.5')
const b = letter('M-5 0H1A4.5 4.5 0 0 1 1 9H-5V-9H0A4.5 4.5 0 0 1 0 0')
const c = letter('M6 -6A8.5 9 0 1 0 6 6')
const spaced = (distance: number, opacity = 1) =>
  [a, b, c].map((letter, index) => copy(letter, `translate(${(index - 1) * distance} 0)`, opacity)).join('')

/** What is animated, about the middle of the card. */
const subjects = {
  block: `<rect x="-22" y="-22" width="44" height="44" rx="10" fill="${violet}"/>`,
  text: copy(spaced(21), 'scale(1.25)'),
}

const animations: Readonly<Record<string, (subject: string) => string>> = {
  // Three copies get the opacities 1/9, 4/9 and 1 from trail, so the last transform is the one
  // that shows in full.
  slide: (subject) => trail(subject, ['translate(-30)', 'translate(-14)', 'translate(8)']),
  pan: (subject) => trail(subject, ['translate(-10 10)', 'translate(-3 3)', 'translate(6 -6)']),
  // Places run from -60 to 60, so 0.28 and 0.72 lie at -26.4 and 26.4, just outside the block's
  // edges at 22. The dark end is not quite black and leaves a trace.
  fade: (subject) =>
    faded(
      'f',
      [
        [0.28, '#111'],
        [0.72, '#fff'],
      ],
      subject,
    ),
  blur: (subject) => blurred(subject, 5),
  // The shifts hold the lower left corner nearly still: for the block it lies 28.6, then 20.9 + 7
  // = 27.9, then 12.1 + 15 = 27.1 from the middle.
  grow: (subject) =>
    trail(subject, ['translate(0 0) scale(1.3)', 'translate(-7 7) scale(.95)', 'translate(-15 15) scale(.55)']),
  zoom: (subject) => trail(subject, ['scale(1.5)', 'scale(1.1)', 'scale(.65)']),
  pop: (subject) =>
    copy(subject, 'scale(.9)') +
    line('M0 -32V-40M0 32V40M-34 0H-42M34 0H42M-27 -27L-33 -33M27 -27L33 -33M-27 27L-33 33M27 27L33 33'),
  wipe: (subject) => copy(subject, '', 0.18) + within('w', '<rect x="-60" y="-60" width="62" height="120"/>', subject),
  // The window ends at 16 and the subject is moved down by 8, so the block's foot at 30 is cut off
  // right above the line.
  baseline: (subject) =>
    within('l', '<rect x="-60" y="-60" width="120" height="76"/>', copy(subject, 'translate(0 8)')) +
    line('M-36 18H36'),
  crop_zoom: (subject) =>
    copy(subject, 'scale(1.7)', 0.25) +
    within('c', '<rect x="-18" y="-18" width="36" height="36" rx="4"/>', copy(subject, 'scale(1.7)')),
  spin: (subject) => trail(subject, ['rotate(-60)', 'rotate(-30)', 'rotate(0)']),
  ken_burns: (subject) =>
    copy(subject, 'scale(1.5)', 0.25) +
    copy(subject, 'translate(8 -8) scale(.8)') +
    line('M-30 30L-14 14M-14 23V14H-23'),
  spin_loop: (subject) =>
    copy(subject, 'rotate(20) scale(.8)') +
    line('M-38 10A39 39 0 0 1 20 -34M20 -44V-34L10 -33M38 -10A39 39 0 0 1 -20 34M-20 44V34L-10 33'),
  fade_loop: (subject) =>
    faded(
      'o',
      [
        [0.3, '#fff'],
        [0.5, '#222'],
        [0.7, '#fff'],
      ],
      subject,
    ),
  // The blur happens inside the clip, so the soft half ends sharply at 0 and does not spill over
  // the clear one.
  blur_loop: (subject) =>
    within('s', '<rect x="-60" y="-60" width="60" height="120"/>', subject) +
    within('t', '<rect x="0" y="-60" width="60" height="120"/>', blurred(subject, 4)),
  pulsating_loop: (subject) =>
    copy(subject, 'scale(1.75)', 0.12) + copy(subject, 'scale(1.35)', 0.3) + copy(subject, 'scale(.9)'),
  breathing_loop: (subject) => copy(subject, 'scale(1.3)', 0.3) + subject,
  jump_loop: (subject) =>
    `${copy(subject, 'translate(0 -10) scale(.9)')}<ellipse cy="32" rx="18" ry="4" fill="${violet}" opacity=".3"/>`,
  squeeze_loop: (subject) => copy(subject, 'scale(.8 1.35)', 0.25) + copy(subject, 'translate(0 7) scale(1.25 .7)'),
  // Both turn about a point at 30, below the block, so the top swings wider than the foot.
  sway_loop: (subject) => copy(subject, 'rotate(-16 0 30)', 0.3) + copy(subject, 'rotate(14 0 30)'),
  scale_loop: (subject) =>
    copy(subject, 'scale(.7)') + line('M-26 -26L-38 -38M-38 -29V-38H-29M26 26L38 38M38 29V38H29'),
  // From here on the subject is left unused: these draw the letters themselves and look the same
  // whichever subject drawAll hands in.
  typewriter_text: () => copy(spaced(21), '', 0.14) + copy(a, 'translate(-21)') + copy(b, '') + line('M14 -14V14'),
  block_swipe_text: () => `${spaced(21)}<rect x="2" y="-18" width="36" height="36" rx="3" fill="${coral}"/>`,
  spread_text: () => spaced(12, 0.22) + spaced(27),
  merge_text: () => spaced(32, 0.22) + spaced(17),
}

const card = (color: string) => `<rect x="-60" y="-60" width="120" height="120" fill="${color}"/>`
const circle = '<circle r="24" fill="#fff"/>'
const triangle = '<path d="M0 -26L27 21H-27Z" fill="#fff"/>'
/** The clip that goes, and the one that comes. */
const before = card(violet) + circle
const after = card(coral) + triangle
/**
 * Two masks in one drawing need two ids. The colour is at its fullest from -9.6 to 9.6, and the
 * second clip begins to show at 0, beneath it, so the change of clips is hidden where it starts.
 */
const band = (color: string) =>
  before +
  faded(
    'a',
    [
      [0.5, '#000'],
      [0.8, '#fff'],
    ],
    after,
  ) +
  faded(
    'c',
    [
      [0.15, '#000'],
      [0.42, '#fff'],
      [0.58, '#fff'],
      [0.85, '#000'],
    ],
    card(color),
  )
/**
 * One id is enough as long as a transition cuts only once.
 */
const cut = (clip: string, id = 'k') => within(id, clip, after)
/**
 * Filtering before placing keeps the original index: of six bars, each 20 high, the odd ones start
 * at -40, 0 and 40. Several shapes in one clip add up.
 */
const bars = (count: number, isOdd: boolean) =>
  Array.from({ length: count }, (_, index) => index)
    .filter((index) => (index % 2 === 1) === isOdd)
    .map((index) => `<rect x="-60" y="${-60 + (index * 120) / count}" width="120" height="${120 / count}"/>`)
    .join('')
/**
 * Each half is cut out first and moved afterwards, so its cut edge travels with it and the second
 * clip shows in the gap.
 */
const torn = (upper: string, lower: string) =>
  after + copy(within('u', upper, before), 'translate(-34)') + copy(within('v', lower, before), 'translate(34)')

/**
 * These are finished strings, since both clips are fixed. Later parts cover earlier ones, so the
 * order within an entry matters. In clock-wipe the hand ends at 52, 90, about 150 degrees
 * clockwise from the top.
 */
const transitions: Readonly<Record<string, string>> = {
  'cross-fade': before + copy(after, '', 0.5),
  'cross-blur': card(violet) + copy(card(coral), '', 0.5) + blurred(circle, 6) + copy(blurred(triangle, 7), '', 0.5),
  'cross-spin': after + copy(before, 'rotate(-35)', 0.55) + copy(after, 'rotate(35) scale(.6)', 0.75),
  'cross-zoom': copy(before, 'scale(2.2)') + copy(after, 'scale(1.3)', 0.5) + copy(after, 'scale(.6)', 0.8),
  'cross-warp': before + cut('<path d="M0 -60C40 -35 -40 -10 4 12S-30 45 6 60H60V-60Z"/>'),
  push: copy(before, 'translate(-60)') + copy(after, 'translate(60)'),
  slide: before + copy(after, 'translate(60)'),
  stack:
    before +
    `<rect x="-47" y="-13" width="94" height="94" rx="8" opacity=".25"/>${copy(within('r', '<rect x="-60" y="-60" width="120" height="120" rx="10"/>', after), 'translate(0 32) scale(.75)')}`,
  splice: torn('<rect x="-60" y="-60" width="120" height="60"/>', '<rect x="-60" y="0" width="120" height="60"/>'),
  'diagonal-splice': torn('<path d="M-60 -60H60L-60 60Z"/>', '<path d="M60 60H-60L60 -60Z"/>'),
  'color-fade': band('#ffd34d'),
  'fade-to-white': band('#fff'),
  'fade-to-black': band('#16171d'),
  'color-wipe':
    before +
    cut('<rect x="14" y="-60" width="60" height="120"/>') +
    '<rect x="-14" y="-60" width="28" height="120" fill="#ffd34d"/>',
  'line-wipe': before + cut('<path d="M20 -60H60V60H-20Z"/>') + line('M20 -60L-20 60', '#fff'),
  wipe: before + cut('<rect x="0" y="-60" width="60" height="120"/>'),
  'clock-wipe': before + cut('<path d="M0 0V-90H90V90H52Z"/>') + line('M0 0V-70M0 0L52 90', '#fff'),
  chop: before + cut(bars(6, true)),
  'gradient-fade':
    before +
    faded(
      'd',
      [
        [0.2, '#000'],
        [0.8, '#fff'],
      ],
      after,
    ),
  'two-stripes':
    before + cut('<rect x="-60" y="-60" width="78" height="60"/><rect x="-18" y="0" width="78" height="60"/>'),
}

/**
 * The view box puts 0, 0 in the middle, which lets scale and rotate work there without a centre of
 * their own. What reaches beyond 60 is cut off. Each card is a document of its own, so ids may
 * recur from card to card.
 */
const drawing = (content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-60 -60 120 120" width="${motionSide}" height="${motionSide}">${card(ground)}${content}</svg>`

const drawAll = (subject: string) =>
  Object.fromEntries(Object.entries(animations).map(([kind, draw]) => [kind, drawing(draw(subject))]))

/** By the folders in which the editor looks for them. */
export const motionCards: Readonly<Record<string, Readonly<Record<string, string>>>> = {
  'zv.zelvan.animation': drawAll(subjects.block),
  'zv.zelvan.animation.text': drawAll(subjects.text),
  'zv.zelvan.transitions': Object.fromEntries(
    Object.entries(transitions).map(([kind, content]) => [kind, drawing(content)]),
  ),
}
