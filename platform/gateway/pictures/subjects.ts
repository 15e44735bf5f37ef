/*
 * Draws things from simple shapes and ties them to the words that ask for them. A drawing works in
 * units of its own, where up is negative and the top is near -100, and leaves its place and scale
 * to its caller. Shapes are painted from back to front, so the order of calls decides what covers
 * what, and many shapes run on under the next one to leave no gap. Colours are mostly mixed from
 * the palette, which fits a thing to its surroundings; cats and dogs also heed its coat. The table
 * at the end joins each drawing to its words, height and traits.
 */
import { readableOn } from 'basics/colors'
import type { Brush } from './Brush'
import { mixed, type Palette } from './colors'
import type { Words } from './Words'

/** Paints a thing 100 units high that stands on 0, with its middle at 0. */
type Draw = (brush: Brush, palette: Palette) => void

/**
 * The table below is checked against this but keeps its literal types. Its keys can therefore
 * serve as a union of names, while an entry that leaves out a trait has no such key in its type.
 * Code that reads traits of just any entry has to take it as a Subject.
 */
export interface Subject extends Words {
  readonly draw: Draw
  /** Its usual height in hundredths of the picture's. */
  readonly height: number
  /** It floats in the air or on the water, and moves a little in films. */
  readonly floats?: 'air' | 'water'
  /** About half again as wide as high, or more. */
  readonly isWide?: boolean
  /** The picture's lower edge cuts it off, as portraits are. */
  readonly isCutOff?: boolean
  /** Without a place it stands on a table. */
  readonly isSmall?: boolean
}

/**
 * Shades a shape from its lit side to its dark one. The highlights of bottle, fruit and lemons are
 * painted at negative x to agree with it, so turn neither without the other.
 */
const lit = (color: string, { light, near }: Palette) => ({
  across: [mixed(color, light, 0.38), color, mixed(color, near, 0.4)],
})

const steam: Draw = (brush, { light }) => {
  // Each wisp bends to both sides and ends above its start, at -104, a little higher than things
  // usually are.
  for (const x of [-12, 2, 15]) brush.path(`M${x} -78c-9 -9 9 -14 0 -26`, light, { line: 3, opacity: 0.6, blur: 1.4 })
}

const cup: Draw = (brush, palette) => {
  const { accent, light, near } = palette
  brush.oval(0, 0, 58, 7, lit(light, palette))
  // The handle comes before the cup, which then hides both of its ends.
  brush.path('M38 -52c30 -8 30 34 -6 32', mixed(accent, near, 0.2), { line: 7 })
  brush.path('M-40 -66C-40 -20 -28 -3 0 -3S40 -20 40 -66Z', lit(accent, palette))
  brush.oval(0, -66, 40, 8, mixed(accent, light, 0.5))
  // 5 narrower than the rim beneath it, which stays in sight as a ring. The drink is brown in all
  // palettes.
  brush.oval(0, -65, 35, 6, '#4a2a1b')
  steam(brush, palette)
}

const bottle: Draw = (brush, palette) => {
  const { accent, light, near } = palette
  // The cap ends at -83 and the glass starts at -84, so no gap can open between them.
  brush.box(-7, -100, 14, 17, lit(near, palette), { round: 2 })
  brush.path(
    'M-8 -84l16 0c0 12 16 12 16 28l0 50q0 6 -6 6l-36 0q-6 0 -6 -6l0 -50c0 -16 16 -16 16 -28Z',
    lit(accent, palette),
  )
  // Exactly as wide as the body, 48, with a gradient across it that makes it seem to bend round
  // the glass.
  brush.box(-24, -48, 48, 30, { across: [light, mixed(light, accent, 0.25)] })
  brush.box(-14, -40, 28, 3, near)
  brush.box(-9, -32, 18, 2, near, { opacity: 0.6 })
  // A reflection, painted last because it has to run over the label as well as the glass.
  brush.box(-18, -56, 3, 48, light, { opacity: 0.5, round: 1.5, blur: 0.6 })
}

const flowers: Draw = (brush, palette) => {
  const { accent, light, near, sun } = palette
  // Middle and size of each head. Later ones lie over earlier ones, so the two low ones are in
  // front.
  const heads = [
    [-30, -74, 13],
    [28, -78, 13],
    [0, -92, 15],
    [-14, -60, 11],
    [17, -58, 11],
  ] as const
  // All stems start at one point, -26, which is inside the vase. The control point lies near the
  // middle, so they rise steeply first and then bend outwards.
  for (const [x, y] of heads)
    brush.path(`M0 -26Q${x * 0.2} ${y * 0.6} ${x} ${y}`, mixed('#3f7d4a', near, 0.25), { line: 2 })
  for (const side of [-1, 1])
    brush.path(`M0 -30Q${side * 34} -34 ${side * 36} -58Q${side * 8} -54 0 -30Z`, { down: ['#6fae6b', '#2f6b45'] })
  heads.forEach(([x, y, size], index) => {
    const color = index % 2 ? mixed(accent, light, 0.45) : accent
    // Eight petals, 45 degrees apart, are one oval turned around the head's middle. It reaches
    // from 0.05 to 1.05 of the size, so petals meet at the centre, where the disk painted after
    // them hides the join.
    for (let petal = 0; petal < 8; petal++)
      brush.at(
        x,
        y,
        1,
        () => brush.oval(0, -size * 0.55, size * 0.27, size * 0.5, { down: [color, mixed(color, near, 0.2)] }),
        petal * 45,
      )
    brush.circle(x, y, size * 0.28, sun)
  })
  // Painted last: its neck at -34 covers the lower ends of stems and leaves, which thus seem to
  // stand in it.
  brush.path('M-15 -34l30 0c-4 10 8 12 8 22q0 12 -12 12l-22 0q-12 0 -12 -12c0 -10 12 -12 8 -22Z', lit(light, palette))
}

const boat: Draw = (brush, palette) => {
  const { accent, light, near } = palette
  brush.path('M2 -100L2 -22L46 -22Q34 -66 2 -100Z', lit(light, palette))
  brush.path('M-3 -90L-3 -22L-34 -22Q-24 -58 -3 -90Z', lit(accent, palette))
  // The mast goes down to -16, just past the hull's upper edge at -17, and the hull is painted
  // over its foot.
  brush.box(-1.2, -100, 2.4, 84, near)
  // The hull reaches 2 below 0, so it lies a little in the water instead of on it.
  brush.path('M-46 -17L50 -17Q40 2 26 2L-28 2Q-42 -2 -46 -17Z', lit(mixed(near, accent, 0.25), palette))
  brush.path('M-44 -13L48 -13', light, { line: 1.6 })
}

const balloon: Draw = (brush, palette) => {
  const { accent, light, near } = palette
  // The ropes run up behind the balloon, whose lower part hides their ends.
  brush.path('M-9 -16L-26 -44M9 -16L26 -44M0 -16L0 -40', near, { line: 1 })
  brush.path('M0 -100C-44 -100 -50 -56 -13 -30L13 -30C50 -56 44 -100 0 -100Z', lit(accent, palette))
  // This and the next shape share the balloon's top and its lower edge at -30, but are narrower: 7
  // and 2.5 to each side there instead of 13. Laid over each other they look like the strips of
  // one round balloon.
  brush.path('M0 -100C-20 -92 -24 -56 -7 -30L7 -30C24 -56 20 -92 0 -100Z', { down: [light, mixed(light, accent, 0.3)] })
  brush.path('M0 -100C-7 -92 -9 -56 -2.5 -30L2.5 -30C9 -56 7 -92 0 -100Z', accent)
  brush.box(-9, -16, 18, 15, lit('#9a6a3f', palette), { round: 2 })
}

/** An animal's fur, with what is paler of it. */
function furOf({ coat, light }: Palette, usual: string) {
  const fur = coat?.color ?? usual
  // A coat with a second colour uses it for belly or muzzle and for the paws. With one colour both
  // are only paler fur, by 20 and 30 %, so a black cat gets no white belly. Without a coat the
  // palette's light serves as it is.
  const pale = coat ? (coat.second ?? mixed(fur, light, 0.2)) : light
  return { fur, pale, paws: coat?.second ?? mixed(fur, light, 0.3) }
}

/** Over the forehead and on both sides of an animal. */
function stripes(brush: Brush, { coat, near }: Palette): void {
  // Nothing is painted without a striped coat, so animals can call this unconditionally.
  if (!coat?.isStriped) return
  const color = mixed(coat.color, near, 0.6)
  // These places are fixed and suit both the cat and the dog. Whoever reshapes a head or body has
  // to see that the stripes still lie on it.
  brush.path('M0 -92l0 9M-7 -91l1 8M7 -91l-1 8', color, { line: 2.6 })
  for (const side of [-1, 1])
    for (const y of [-44, -34, -24]) brush.path(`M${side * 29} ${y}q${side * -6} 1 ${side * -11} 5`, color, { line: 3 })
}

const cat: Draw = (brush, palette) => {
  const { accent, light, near } = palette
  // Without a coat the cat takes the accent, slightly darkened.
  const { fur, pale, paws } = furOf(palette, mixed(accent, near, 0.15))
  // Fur can have nearly any colour, so mouth and whiskers are chosen to suit it from a pair
  // instead of being fixed.
  const lines = readableOn(fur, '#3a2226', light)
  // The tail comes first, so the body hides where it begins.
  brush.path('M26 -8C58 -6 52 -44 40 -46', fur, { line: 8 })
  brush.path('M-30 0C-36 -34 -20 -56 0 -56S36 -34 30 0Z', lit(fur, palette))
  // Ears go down to -70, the middle of the head, which covers all but their tips.
  brush.path('M-27 -70L-28 -100L-8 -88ZM27 -70L28 -100L8 -88Z', fur)
  brush.oval(0, -70, 30, 23, lit(fur, palette))
  brush.oval(0, -16, 15, 17, pale, { opacity: 0.75 })
  // After head and body, which would hide the stripes, and before the face, which should lie over
  // them.
  stripes(brush, palette)
  // Multiplying each x by the side mirrors it, so a face needs to be described only once.
  for (const side of [-1, 1]) {
    brush.oval(side * 12, -73, 5, 6, light)
    // Narrow and upright, as a cat's pupils are; the dog gets round ones.
    brush.oval(side * 12, -73, 2.2, 5, '#1c1a20')
    // Whiskers go from 9 to 35, which is 5 past the head's edge at 30.
    brush.path(`M${side * 9} -62l${side * 26} -4M${side * 9} -59l${side * 26} 3`, readableOn(fur, light, near), {
      line: 0.8,
    })
    brush.oval(side * 13, -3, 10, 5, paws)
  }
  brush.path('M-3.5 -65L3.5 -65L0 -61ZM0 -61q-5 6 -9 1M0 -61q5 6 9 1', lines, { line: 1.4 })
}

const dog: Draw = (brush, palette) => {
  const { accent, light, near, coat } = palette
  const { fur, pale, paws } = furOf(palette, mixed('#c98f55', accent, 0.3))
  // With a coat the ears turn 18 % towards the light or the dark, whichever suits the fur, so that
  // they stand out from a head of the same colour. Without one they are half `near`.
  const ears = coat ? mixed(fur, readableOn(fur, light, '#1c1a20'), 0.18) : mixed(fur, near, 0.5)
  brush.path('M28 -22q24 -10 20 -32', fur, { line: 8 })
  brush.path('M-28 0C-34 -36 -18 -54 0 -54S34 -36 28 0Z', lit(fur, palette))
  brush.oval(0, -74, 27, 25, lit(fur, palette))
  // This loop follows the head because the ears hang down in front of it, unlike the cat's.
  for (const side of [-1, 1]) {
    brush.path(
      `M${side * 20} -94C${side * 44} -92 ${side * 42} -58 ${side * 30} -52C${side * 22} -60 ${side * 22} -80 ${side * 20} -94Z`,
      ears,
    )
    // A paler ring, 1 wide around the eye, keeps it visible on dark fur.
    brush.circle(side * 10, -78, 4.4, mixed(fur, light, 0.5))
    brush.circle(side * 10, -78, 3.4, '#1c1a20')
    brush.oval(side * 13, -3, 11, 5, paws)
  }
  stripes(brush, palette)
  // The muzzle comes after the stripes and before nose and mouth, which lie on it.
  brush.oval(0, -64, 14, 10, pale)
  brush.oval(0, -69, 5, 3.6, '#1c1a20')
  brush.path('M0 -66l0 6q-5 4 -8 0M0 -60q5 4 8 0', '#1c1a20', { line: 1.4 })
}

const birds: Draw = (brush, { near }) => {
  // Place and size of each bird. The lowest ends at -44, so the flock stays clear of 0.
  for (const [x, y, size] of [
    [-40, -60, 1],
    [0, -90, 0.8],
    [34, -50, 1.2],
    [62, -82, 0.7],
  ] as const)
    brush.at(x, y, size, () => brush.path('M-18 -6Q-8 -14 0 0Q8 -14 18 -6Q8 -8 0 5Q-8 -8 -18 -6Z', near))
}

const person: Draw = (brush, palette) => {
  const { accent, light, near, sun } = palette
  // A quarter of the sun's colour lets the skin follow the light of the scene.
  const skin = mixed('#c98a64', sun, 0.25)
  // The hair behind the head. The piece over the forehead has the same mixture, and the two have
  // to change together.
  brush.path('M-24 -78C-30 -112 30 -112 24 -78L27 -40L-27 -40Z', mixed(near, '#3a241c', 0.5))
  // The neck ends at -32, under the collar, and its upper end lies behind the chin.
  brush.box(-8, -52, 16, 20, mixed(skin, near, 0.25), { round: 5 })
  // The shoulders run straight into the lower edge at 0, where the picture cuts the figure off.
  brush.path('M-50 0C-50 -30 -28 -36 -10 -38Q0 -28 10 -38C28 -36 50 -30 50 0Z', lit(accent, palette))
  brush.oval(0, -70, 18, 22, lit(skin, palette))
  brush.path('M-19 -72C-18 -98 20 -98 19 -72C12 -78 6 -86 -2 -86C-8 -80 -14 -78 -19 -72Z', mixed(near, '#3a241c', 0.5))
  for (const side of [-1, 1]) {
    brush.oval(side * 7, -70, 1.8, 2.4, '#1c1a20')
    brush.oval(side * 10, -62, 3.5, 2.2, accent, { opacity: 0.35, blur: 1 })
  }
  brush.path('M-6 -58Q0 -53 6 -58', mixed(accent, '#7a2a2a', 0.5), { line: 1.6 })
  brush.path('M-14 -30L14 -30', light, { line: 1.2, opacity: 0.5 })
}

const car: Draw = (brush, palette) => {
  const { accent, light, near, sun } = palette
  // The cabin reaches down to -48, 2 below the upper edge of the body that is painted over it.
  brush.path('M-62 -48C-44 -96 32 -98 54 -48Z', lit(accent, palette))
  // Two panes in one path, with 8 between them as a pillar, so one gradient serves both.
  brush.path('M-48 -50C-36 -82 -12 -84 -4 -84L-4 -50ZM4 -84C24 -84 34 -74 42 -50L4 -50Z', {
    down: [light, mixed(light, near, 0.35)],
  })
  brush.path(
    'M-96 -20Q-98 -48 -66 -50L56 -50Q94 -48 96 -20Q96 -14 88 -14L-88 -14Q-96 -14 -96 -20Z',
    lit(accent, palette),
  )
  // In front of the body, with a radius of 18 around -15: the wheels reach 3 below 0.
  for (const x of [-54, 54]) {
    brush.circle(x, -15, 18, '#1d1d24')
    brush.circle(x, -15, 9, light)
  }
  // The only lamp is at the right end, so the car faces right.
  brush.oval(90, -32, 5, 6, sun)
}

const rocket: Draw = (brush, palette) => {
  const { accent, light, near, sun } = palette
  // The flame starts at -14, where the hull ends. Its control point is at 26, but the curve comes
  // down only to 6.
  brush.path('M-9 -14Q0 26 9 -14Z', { down: [sun, accent] }, { blur: 1 })
  // Fins before the hull, which covers their inner edges.
  brush.path('M-15 -40L-32 -10L-13 -16ZM15 -40L32 -10L13 -16Z', accent)
  brush.path('M0 -100C26 -76 22 -34 13 -14L-13 -14C-22 -34 -26 -76 0 -100Z', lit(light, palette))
  brush.path('M0 -100C9 -92 15 -82 17 -74L-17 -74C-15 -82 -9 -92 0 -100Z', accent)
  brush.circle(0, -54, 8.5, near)
  brush.circle(0, -54, 6, { down: ['#bfeaff', '#4a8fd0'] })
}

const house: Draw = (brush, palette) => {
  const { accent, light, near, sun } = palette
  // The chimney goes down to -62. The roof is at about -77 and -67 along its two sides, so it
  // hides the chimney's foot.
  brush.box(24, -92, 11, 30, near)
  brush.box(-42, -54, 84, 54, lit(light, palette))
  // Its eaves are at -50, 4 lower than the top of the walls, and 12 further out on both sides.
  brush.path('M-54 -50L0 -98L54 -50Z', lit(accent, palette))
  brush.box(-10, -32, 20, 32, mixed(accent, near, 0.5), { round: 2 })
  // A box starts at its left side: from -33 to -19 and from 19 to 33, the same distance from the
  // door.
  for (const x of [-33, 19]) brush.box(x, -42, 14, 15, sun, { round: 1 })
}

const tree: Draw = (brush, palette) => {
  // Three quarters green, so that it remains a tree whatever the accent is.
  const leaves = mixed('#4c9a55', palette.accent, 0.25)
  brush.path('M-5 0L-3 -50L3 -50L6 0Z', '#6b452c')
  // The circles overlap to one crown from -100 to -32, which hides the upper end of the trunk.
  for (const [x, y, size] of [
    [-18, -52, 20],
    [18, -54, 20],
    [0, -76, 24],
    [0, -52, 20],
  ] as const)
    brush.circle(x, y, size, lit(leaves, palette))
}

const fruit: Draw = (brush, palette) => {
  const { accent, light, near } = palette
  // The largest comes last, as it stands in the middle before the other two.
  for (const [x, size, color] of [
    [-52, 30, '#f4b52e'],
    [50, 33, accent],
    [0, 42, '#ef7a2b'],
  ] as const) {
    // A radius as large as the height of its middle makes each fruit rest on 0, whatever its size.
    brush.circle(x, -size, size, lit(color, palette))
    brush.oval(x - size * 0.35, -size * 1.45, size * 0.22, size * 0.14, light, { blur: 3, opacity: 0.8 })
    // The leaf starts at 1.96 of the radius, just inside the top at 2, so it doesn't hover above
    // the fruit.
    brush.path(`M${x} ${-size * 1.96}q8 -12 24 -10q-6 14 -24 10Z`, mixed('#4c9a55', near, 0.15))
  }
}

const lemons: Draw = (brush, palette) => {
  const { light, near } = palette
  for (const [x, size, color] of [
    [-56, 26, '#f7cf3d'],
    [54, 28, '#f2c230'],
    [0, 36, '#f9d84e'],
  ] as const) {
    // Pointed at both ends.
    brush.oval(x, -size, size * 1.42, size * 0.34, lit(color, palette))
    // Covers all of the flat oval but its ends, which stick out by 0.22 of the size: about 8 on
    // each side of the lemon of 36.
    brush.oval(x, -size, size * 1.2, size, lit(color, palette))
    brush.oval(x - size * 0.4, -size * 1.42, size * 0.26, size * 0.13, light, { blur: 3, opacity: 0.8 })
    brush.path(`M${x} ${-size * 1.96}q8 -12 24 -10q-6 14 -24 10Z`, mixed('#4c9a55', near, 0.15))
  }
}

const cake: Draw = (brush, palette) => {
  const { accent, light, sun, near } = palette
  brush.oval(0, -2, 62, 7, lit(light, palette))
  brush.box(-46, -34, 92, 32, lit(accent, palette), { round: 4 })
  // The upper tier ends at -32, 2 inside the lower one.
  brush.box(-31, -62, 62, 30, lit(mixed(accent, light, 0.5), palette), { round: 4 })
  // Two rows of drips, as wide as their tiers: the steps of the first add up to 92, those of the
  // second to 62. A tier that gets wider needs more of them.
  brush.path(
    'M-46 -32q7 14 15 0q8 12 16 0q7 14 15 0q8 12 16 0q7 14 15 0q8 10 15 0l0 -5L-46 -37ZM-31 -60q6 12 12 0q7 10 13 0q6 12 12 0q7 10 13 0q6 10 12 0l0 -4L-31 -64Z',
    light,
  )
  // Candles stand on the upper tier at -62 and end at -82, where the flames, 6 to each side of
  // -88, begin.
  for (const x of [-16, 0, 16]) {
    brush.box(x - 1.6, -82, 3.2, 20, near)
    brush.oval(x, -88, 2.8, 6, sun, { blur: 0.5 })
  }
}

/**
 * The right half repeats the left with the sign of x changed, so edit both alike.
 */
const heart: Draw = (brush, palette) =>
  brush.path(
    'M0 0C-60 -38 -56 -96 -26 -96C-10 -96 0 -84 0 -76C0 -84 10 -96 26 -96C56 -96 60 -38 0 0Z',
    lit(palette.accent, palette),
  )

const gift: Draw = (brush, palette) => {
  const { accent, light } = palette
  brush.box(-40, -62, 80, 62, lit(accent, palette), { round: 3 })
  // The lid juts out 5 on each side and overlaps the box by 4.
  brush.box(-45, -74, 90, 16, lit(mixed(accent, light, 0.2), palette), { round: 3 })
  // The ribbon follows box and lid, since it runs down over both.
  brush.box(-7, -74, 14, 74, light)
  // Both loops of the bow start and end at the same point, which makes the knot.
  brush.path('M0 -74C-34 -104 -44 -76 0 -74C44 -76 34 -104 0 -74', light, { line: 6 })
}

const book: Draw = (brush, palette) => {
  const { accent, light, near } = palette
  brush.path(
    'M0 -12C-22 -26 -56 -24 -72 -16L-72 -84C-56 -92 -22 -94 0 -80C22 -94 56 -92 72 -84L72 -16C56 -24 22 -26 0 -12Z',
    lit(light, palette),
  )
  brush.path('M0 -80L0 -12', near, { line: 1.5, opacity: 0.6 })
  // Lines of text 12 apart. They end 10 from the spine on either page.
  for (const line of [0, 1, 2, 3])
    brush.path(`M-60 ${-72 + line * 12}q24 -8 50 1M60 ${-72 + line * 12}q-24 -8 -50 1`, near, {
      line: 1.6,
      opacity: 0.35,
    })
  // The cover shows below the pages and 4 beyond them on each side.
  brush.path('M-76 -12C-56 -20 -22 -20 0 -4C22 -20 56 -20 76 -12', accent, { line: 6 })
}

const fish: Draw = (brush, palette) => {
  const { accent, light, near } = palette
  // The tail starts at 44, inside the body, which ends at 50. The fish looks to the left.
  brush.path('M44 -50L84 -80L76 -50L84 -20Z', mixed(accent, near, 0.2))
  brush.path('M-70 -50Q-20 -104 50 -50Q-20 4 -70 -50Z', lit(accent, palette))
  brush.path('M-8 -76Q6 -50 -8 -24M14 -72Q26 -50 14 -28', light, { line: 5, opacity: 0.7 })
  brush.circle(-44, -56, 5.5, light)
  brush.circle(-45, -56, 2.8, '#1c1a20')
}

const lighthouse: Draw = (brush, palette) => {
  const { accent, light, near, sun } = palette
  // The beams come first, so they seem to leave from behind the lamp.
  brush.path('M-6 -84L-110 -104L-110 -72ZM6 -84L110 -96L110 -64Z', sun, { opacity: 0.3, blur: 3 })
  brush.path('M14 0L14 -16L24 -24L34 -16L34 0Z', lit(light, palette))
  brush.path('M11 -15L24 -27L37 -15Z', accent)
  brush.path('M-13 0L-8 -74L8 -74L13 0Z', lit(light, palette))
  for (const foot of [-8, -36, -64]) {
    // The tower narrows from 13 at its foot to 8 at -74, about 0.068 for each unit. A band takes
    // its half widths from that slope: the one at -36 has 10.6 below and 9.7 above. If the tower's
    // outline changes, this has to follow.
    const [below, above] = [13 + foot * 0.068, 13 + (foot - 13) * 0.068]
    brush.path(
      `M${-below} ${foot}L${below} ${foot}L${above} ${foot - 13}L${-above} ${foot - 13}Z`,
      lit(accent, palette),
    )
  }
  // Covers the end of the top band, which goes up to -77 and so 3 past the tower.
  brush.box(-11, -77, 22, 3.5, near)
  brush.box(-6, -89, 12, 12, sun)
  // The bars have to come after the lamp they stand before.
  brush.path('M0 -89L0 -77M-11 -82L11 -82M-11 -82L-11 -76M11 -82L11 -76', near, { line: 1 })
  brush.path('M-8 -89Q0 -102 8 -89Z', accent)
}

const astronaut: Draw = (brush, palette) => {
  const { accent, light, near, sun } = palette
  const suit = lit(light, palette)
  // The pack on the back is 6 wider than the body on each side, and that is all that is seen of it
  // beside the limbs.
  brush.box(-25, -58, 50, 40, lit(mixed(near, light, 0.35), palette), { round: 8 })
  // Arms and legs come before the body, which hides where they begin.
  for (const side of [-1, 1]) {
    brush.path(`M${side * 16} -48L${side * 34} -36L${side * 42} -54`, mixed(light, near, 0.15), { line: 11 })
    brush.path(`M${side * 9} -20L${side * 13} -6`, mixed(light, near, 0.1), { line: 14 })
    brush.circle(side * 42, -55, 6.5, accent)
  }
  brush.box(-19, -58, 38, 42, suit, { round: 13 })
  brush.circle(0, -76, 23, suit)
  // Fixed dark blue at its end, so the visor contrasts with the pale helmet.
  brush.oval(0, -75, 17, 14, { across: [mixed(sun, near, 0.3), near, '#10142e'] })
  brush.oval(-7, -80, 4.5, 2.4, light, { opacity: 0.8, blur: 0.8 })
  brush.box(-9, -44, 18, 11, mixed(near, light, 0.25), { round: 2 })
  // Their height, -38.5, is the middle of the panel, which goes from -44 to -33.
  for (const [x, color] of [
    [-4, accent],
    [3, sun],
  ] as const)
    brush.circle(x, -38.5, 2.2, color)
}

const robot: Draw = (brush, palette) => {
  const { accent, light, near, sun } = palette
  const metal = mixed(accent, light, 0.55)
  for (const side of [-1, 1]) {
    brush.path(`M${side * 24} -46Q${side * 44} -42 ${side * 38} -20`, mixed(metal, near, 0.35), { line: 7 })
    brush.circle(side * 38, -18, 6, accent)
    // A box starts at its left side, so half its width is taken off: from -20 to -6 and from 6 to
    // 20.
    brush.box(side * 13 - 7, -16, 14, 16, lit(mixed(metal, near, 0.3), palette), { round: 4 })
  }
  brush.path('M0 -90L0 -97', near, { line: 2 })
  brush.circle(0, -97, 3.4, sun)
  brush.box(-25, -54, 50, 42, lit(metal, palette), { round: 9 })
  brush.box(-30, -91, 60, 35, lit(metal, palette), { round: 12 })
  // A dark face, on which eyes and mouth in the sun's colour seem to glow.
  brush.box(-23, -84, 46, 21, mixed(near, '#10142e', 0.5), { round: 8 })
  for (const side of [-1, 1]) brush.circle(side * 11, -75, 4.4, sun)
  brush.path('M-6 -68Q0 -64 6 -68', sun, { line: 1.6 })
  brush.path('M0 -26C-16 -36 -10 -48 0 -40C10 -48 16 -36 0 -26Z', accent)
}

const burger: Draw = (brush, palette) => {
  // Food keeps its own colours, with only a touch of the accent, or it would look inedible in some
  // palettes.
  const bun = mixed('#e0a04d', palette.accent, 0.1)
  brush.oval(0, -1, 82, 8, lit(palette.light, palette))
  // From here the layers are stacked upwards, each one overlapping the one below.
  brush.box(-56, -22, 112, 20, lit(bun, palette), { round: 10 })
  brush.box(-60, -40, 120, 19, lit('#6b3b22', palette), { round: 9 })
  brush.path('M-58 -44L58 -44L34 -38L20 -27L4 -38L-30 -38L-40 -30L-50 -38Z', '#f7bd38')
  brush.box(-54, -52, 108, 9, lit('#d8402f', palette), { round: 4 })
  // Eight waves of 16 make the 128 that the path goes back at its end.
  brush.path(
    'M-64 -52q8 12 16 0q8 12 16 0q8 12 16 0q8 12 16 0q8 12 16 0q8 12 16 0q8 12 16 0q8 12 16 0l0 -6l-128 0Z',
    '#7db84f',
  )
  // Ends at -56, over the straight upper edge of the salad at -58.
  brush.path('M-58 -56C-58 -112 58 -112 58 -56Z', lit(bun, palette))
  for (const [x, y] of [
    [-30, -78],
    [-12, -88],
    [8, -82],
    [27, -84],
    [38, -70],
    [-6, -72],
  ] as const)
    brush.oval(x, y, 3.2, 1.8, '#fff0cf')
}

const butterfly: Draw = (brush, palette) => {
  const { accent, light, near, sun } = palette
  // The lower wing of each side is painted over the upper one.
  for (const side of [-1, 1]) {
    brush.path(
      `M0 -50C${side * 16} -104 ${side * 74} -112 ${side * 66} -72Q${side * 58} -46 0 -46Z`,
      lit(accent, palette),
    )
    brush.path(
      `M0 -46C${side * 44} -50 ${side * 60} -22 ${side * 38} -6Q${side * 16} 2 0 -40Z`,
      lit(mixed(accent, sun, 0.5), palette),
    )
    brush.oval(side * 46, -78, 9, 8, light, { opacity: 0.85 })
    brush.circle(side * 34, -24, 6, light, { opacity: 0.85 })
    brush.path(`M0 -68Q${side * 6} -88 ${side * 16} -92`, near, { line: 1.6 })
  }
  // The body comes last, as it hides the line where the wings meet.
  brush.oval(0, -46, 4, 25, near)
}

const bread: Draw = (brush, palette) => {
  const { light, near } = palette
  const crust = mixed('#c9823f', palette.accent, 0.15)
  brush.box(-78, -9, 156, 9, lit(mixed(near, '#a8764a', 0.6), palette), { round: 4 })
  // The loaf stands at -9, on the board, and not on 0.
  brush.path('M-62 -9C-84 -40 -66 -84 -18 -86C22 -88 70 -80 70 -42Q70 -20 58 -9Z', lit(crust, palette))
  for (const x of [-34, -6, 22])
    brush.path(`M${x - 8} -72q20 14 16 40`, mixed(crust, light, 0.62), { line: 8, blur: 0.6 })
}

const bicycle: Draw = (brush, palette) => {
  const { accent, light, near } = palette
  for (const x of [-52, 52]) {
    brush.circle(x, -32, 30, near, { line: 5 })
    // Four lines through the hub. The slanting ones go 20 each way, which is about 28 from the
    // middle, so all end within the rim of 30.
    brush.path(`M${x - 28} -32l56 0M${x} -60l0 56M${x - 20} -52l40 40M${x - 20} -12l40 -40`, light, {
      line: 1,
      opacity: 0.7,
    })
    brush.circle(x, -32, 4, near)
  }
  // The frame starts and ends at the hubs, and its lower corner is where the chain wheel goes.
  // Move a wheel and these points have to move too.
  brush.path('M-52 -32L-20 -74L34 -74L52 -32M-20 -74L-2 -32L34 -74M-52 -32L-2 -32', accent, { line: 6 })
  brush.path('M-20 -74L-25 -86M34 -74L30 -94L46 -98', near, { line: 5 })
  brush.path('M-38 -90Q-24 -94 -12 -87', near, { line: 7 })
  brush.circle(-2, -32, 8, near, { line: 3 })
}

const record: Draw = (brush, palette) => {
  const { accent, light, near, sun } = palette
  brush.box(-74, -92, 92, 92, lit(accent, palette), { round: 3 })
  brush.circle(-28, -46, 28, mixed(accent, light, 0.5))
  brush.circle(-28, -46, 12, sun)
  // Nearly three quarters black, so it looks like vinyl in bright palettes too.
  const vinyl = mixed(near, '#0d0c12', 0.72)
  // The disc shares its middle height, 46, with the sleeve and covers part of it, as if it were
  // half pulled out.
  brush.circle(32, -46, 45, { across: [mixed(vinyl, light, 0.18), vinyl, mixed(vinyl, light, 0.1)] })
  // Grooves, all between the label's edge at 16 and the disc's at 45.
  for (const size of [38, 32, 26]) brush.circle(32, -46, size, light, { line: 0.7, opacity: 0.28 })
  brush.circle(32, -46, 16, accent)
  brush.circle(32, -46, 2.6, light)
}

const laptop: Draw = (brush, palette) => {
  const { accent, light, near, sun } = palette
  brush.box(-62, -88, 124, 80, lit(near, palette), { round: 6 })
  brush.box(-56, -82, 112, 68, { down: [light, mixed(light, accent, 0.2)] }, { round: 2 })
  brush.box(-48, -74, 42, 52, accent, { round: 3 })
  brush.circle(-27, -52, 11, sun)
  // Rows of text of uneven length. The longest ends at 48, still within the screen, which goes to
  // 56.
  for (const [line, width] of [44, 34, 40, 24].entries())
    brush.box(4, -72 + line * 13, width, 5, mixed(near, light, 0.45), { round: 2.5 })
  // Painted last, where the lid ends at -8, so that the lid seems to stand behind it.
  brush.path('M-78 -8L78 -8L70 0L-70 0Z', lit(mixed(near, light, 0.4), palette))
}

const vase =
  'M-13 -100H13C10 -92 9 -84 13 -75C24 -60 28 -52 28 -42C28 -24 19 -10 13 0H-13C-19 -10 -28 -24 -28 -42C-28 -52 -24 -60 -13 -75C-9 -84 -10 -92 -13 -100Z'

/** Three of them, a twig in the first. */
const vases: Draw = (brush, palette) => {
  const { accent, light, far, near } = palette
  // The twigs start at -72, while the first vase reaches 78 high. They are painted before it, so
  // their lower ends are hidden inside.
  for (const turn of [-28, -6, 18])
    brush.at(
      -52,
      -72,
      1,
      () => {
        brush.path('M0 0V-44', far, { line: 1.2 })
        // Pairs of leaves in one path: out to the right tip, back to the twig, and the same to the
        // left.
        for (const y of [-18, -30, -42])
          brush.path(`M0 ${y}q10 -2 12 -14q-11 1 -12 14q-1 -13 -12 -14q2 12 12 14`, mixed(far, near, 0.3))
      },
      turn,
    )
  // The outline is 28 to each side, so the vases go from -74 to -30, from -24 to 32 and from 38 to
  // 74. About 6 stays free between them; other sizes need other places.
  for (const [x, size, color] of [
    [-52, 0.78, accent],
    [4, 1, light],
    [56, 0.64, near],
  ] as const)
    brush.at(x, 0, size, () => brush.path(vase, lit(color, palette)))
}

/** Things that stand or float in a picture, each by its name. */
export const subjects = {
  coffee: {
    names: 'coffee',
    inGerman: 'kaffee',
    words:
      'café|cafe|espresso|latte|cappuccino|flat white|matcha|barista|roaster(?:y|s)|tea(?: ?house)?|cups?|mugs?|tassen?|kaffee\\p{L}+|rösterei|tee(?:haus|laden)?',
    inPrompts: 'chocolate|soup|lunch|bistro|restaurant',
    draw: cup,
    height: 34,
    isSmall: true,
  },
  bottle: {
    names: 'bottles?',
    inGerman: 'flaschen?',
    words: 'wine|perfume|beer|olive oil|shampoo|cosmetics|wein(?!rot)\\p{L}*|bier|parfüm|kosmetik',
    inPrompts: 'product|cosmetic|lotion|juice|drink|oil|cream|jar|packag\\p{L}*',
    draw: bottle,
    height: 52,
    isSmall: true,
  },
  flowers: {
    names: 'flowers?',
    inGerman: 'blumen?',
    words:
      'plants|pflanzen|floral|florists?|mother’s day|muttertag|bouquets?|tulips?|roses|\\p{L}+blumen?|blumen\\p{L}+|blüten|tulpen|sträuße?',
    inPrompts: 'sunflowers?|rose|plant|vase|daisy|bloom\\p{L}*',
    draw: flowers,
    height: 56,
    isSmall: true,
  },
  vessels: {
    inPrompts: 'vases|vessels?|pottery|ceramics?|jugs?',
    draw: vases,
    height: 38,
    isWide: true,
    isSmall: true,
  },
  cake: {
    names: 'cakes?',
    inGerman: 'kuchen|torten?',
    words: 'birthday|cupcakes?|pastry|\\p{L}*kuchen\\p{L}*|geburtstag\\p{L}*|konditorei',
    inPrompts: 'dessert|wedding',
    draw: cake,
    height: 42,
    isSmall: true,
  },
  lemon: {
    names: 'lemons?',
    inGerman: 'zitronen?',
    words: 'lemonade|zitronen?\\p{L}+|limonade',
    draw: lemons,
    height: 32,
    isWide: true,
    isSmall: true,
  },
  fruit: {
    names: 'fruits?',
    inGerman: 'obst',
    words: "apples?|oranges|juice|smoothies?|vegan|vegetables?|farmers[’']? market|äpfel|saft|gemüse",
    inPrompts: 'citrus|peach\\p{L}*|food|breakfast',
    draw: fruit,
    height: 36,
    isWide: true,
    isSmall: true,
  },
  gift: {
    names: 'gifts?|presents',
    inGerman: 'geschenke?',
    words: '(?:a|birthday|wedding) present|vouchers?|gutscheine?',
    inPrompts: 'present|christmas|surprise',
    draw: gift,
    height: 38,
    isSmall: true,
  },
  book: {
    // "Book now" and "a photo book" speak of none, but a picture may well show "a book on a table".
    names: '(?<!(?:photo|can|to|please|must|or) )books?(?! (?:now|online|early|ahead|at|on|via|your?|a|the) )',
    inGerman: 'buch|bücher',
    words:
      'bookshops?|readings?|librar(?:y|ies)|literature|poetry|bücher\\p{L}+|buch(?!ung|halt|stab|(?:en?|t|bar)(?!\\p{L}))\\p{L}+|lesung(?:en)?|bibliothek',
    inPrompts: 'books?|story|novel|school|study',
    draw: book,
    height: 34,
    isWide: true,
    isSmall: true,
  },
  burger: {
    names: 'burgers?',
    words: 'street food|barbecue|bbq|imbiss',
    inPrompts: '(?:ham|cheese)burgers?|sandwich(?:es)?',
    draw: burger,
    height: 34,
    isWide: true,
    isSmall: true,
  },
  lighthouse: { names: 'lighthouses?', inGerman: 'leuchtturm|leuchttürme', draw: lighthouse, height: 64 },
  robot: { names: 'robots?', inGerman: 'roboter', words: 'ai|ki', inPrompts: 'androids?', draw: robot, height: 52 },
  astronaut: {
    names: 'astronauts?',
    inGerman: 'astronaut(?:en|in)',
    inPrompts: 'spacem[ae]n|cosmonauts?',
    draw: astronaut,
    height: 46,
    floats: 'air',
  },
  butterfly: { names: 'butterfl(?:y|ies)', inGerman: 'schmetterlinge?', draw: butterfly, height: 34, floats: 'air' },
  cat: { names: 'cats?', inGerman: 'katzen?', words: 'kittens?|kater|kätzchen', draw: cat, height: 46 },
  dog: {
    // "The Dog & Gun" is where people drink.
    names: '(?<!hot )dogs?(?! & )',
    inGerman: 'hunde?',
    words: 'greyhounds?|retrievers?|terriers?|poodles?|pupp(?:y|ies)|hund(?!er|re)\\p{L}+|welpen?',
    inPrompts: 'dogs?|animals?|pets?',
    draw: dog,
    height: 46,
  },
  person: {
    inPrompts:
      'wom[ae]n|m[ae]n|girls?|boys?|person|people|portrait|face|model|child|children|team|friends?|family|speaker|chef',
    draw: person,
    height: 72,
    isCutOff: true,
  },
  boat: {
    names: 'boats?',
    inGerman: '(?<!car )boote?',
    words: 'nautical|maritim\\p{L}*|sailing|ferr(?:y|ies)|regatta|harbou?r|segeln|fähren?|hafen\\p{L}*',
    inPrompts: 'sail\\p{L}*|ships?|yacht',
    draw: boat,
    height: 34,
    floats: 'water',
  },
  fish: {
    names: 'fish',
    inGerman: 'fische?',
    words: 'seafood|fisch\\p{L}*',
    inPrompts: 'goldfish',
    draw: fish,
    height: 22,
    isWide: true,
    floats: 'water',
  },
  car: {
    names: 'cars?',
    inGerman: 'autos?',
    words: 'road ?trip',
    inPrompts: 'taxis?|vehicle|driv\\p{L}+',
    draw: car,
    height: 18,
    isWide: true,
  },
  house: {
    names: 'houses?',
    inGerman: 'haus|häuser',
    words: 'apartments?|real estate|cabin|wohnungen?|immobilien',
    inPrompts: 'home|cottage|farm',
    draw: house,
    height: 34,
  },
  bread: {
    names: 'bread',
    inGerman: 'brote?',
    words: 'baker(?:y|s)|baking|bakes?|sourdough|brötchen|\\p{L}*bäcker\\p{L}*|backen',
    inPrompts: 'loaf|dough',
    draw: bread,
    height: 36,
    isWide: true,
    isSmall: true,
  },
  record: {
    names: 'records?',
    inGerman: 'platten',
    words: 'jazz|concerts?|gigs?|live music|vinyl|dj|band|konzerte?|musik(?:abend|fest)|platten(?:laden|börse)',
    draw: record,
    height: 48,
    isWide: true,
    isSmall: true,
  },
  laptop: {
    names: 'laptops?',
    words: 'software|coding|hackathon|webinar|web design|programmier\\p{L}*',
    inPrompts: 'computers?|website|app',
    draw: laptop,
    height: 42,
    isWide: true,
    isSmall: true,
  },
  bicycle: {
    names: 'bikes?|bicycles?',
    inGerman: 'fahrrad|fahrräder',
    words: 'cycling|fahrr[aä]d\\p{L}*|räder|radtour',
    draw: bicycle,
    height: 34,
    isWide: true,
  },
  tree: { names: '(?<!palm )trees?', inGerman: 'baum|bäume', words: 'baumpflanz\\p{L}*', draw: tree, height: 48 },
  rocket: {
    names: 'rockets?',
    inGerman: 'raketen?',
    inPrompts: 'spaceship|launch\\p{L}*|startup',
    draw: rocket,
    height: 50,
    floats: 'air',
  },
  balloon: { names: 'balloons?', inGerman: 'ballons?', draw: balloon, height: 44, floats: 'air' },
  heart: {
    names: 'hearts?',
    inGerman: 'herz(?:en)?',
    words: 'valentine\\p{L}*|charity|donations?|spenden\\p{L}*|valentinstag',
    inPrompts: 'love',
    draw: heart,
    height: 40,
    floats: 'air',
  },
  bird: {
    names: 'birds?',
    inGerman: 'vogel|vögel',
    words: 'seagulls?|möwen?|schwalben?',
    inPrompts: 'swallows?',
    draw: birds,
    height: 20,
    floats: 'air',
  },
} as const satisfies Readonly<Record<string, Subject>>
