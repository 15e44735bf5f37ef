/** Everything about the intro's pace and shape that was found by eye. */
export const introTuning = {
  // The ring
  /** Radians that the ring turns in a second. */
  TURN: 0.05,
  /** How fast its bumps wander. */
  DRIFT: 1.15,
  /** Height of its bumps, in ring units. */
  BUMP: 0.028,
  BUMP_LOBES: 3,
  /** Height of its fine five-fold waves, in ring units. */
  WOBBLE: 0.009,
  /** Radians that one streamer covers. */
  ARC: 0.8,
  /** Ring units between two lanes. */
  LANE_SPREAD: 0.13,
  /** The ring unit, in window diagonals. */
  SCALE: 1.05,
  /** Width of a streamer in CSS pixels. */
  LINE: 1,
  /** How much stronger a streamer's ink is in the ring than in a drawing. */
  INK: 1.6,

  // The order of events
  /** Seconds from the first streamers to the screen's own entrance. */
  LEAD: 0.5,
  /** Seconds in which the first drawing forms. */
  FORM: 1.5,
  /** Where on the way from ring (0) to drawing (1) a forming begins. */
  FROM: 0.5,
  /** Seconds that the screen's entrance rests once the letters stand. */
  REST: 0.5,
  /** CSS pixels between headline and drawing at which the drawing gives way. */
  NEAR: 60,
  /** Seconds that the way from drawing to ring takes at an even pace. */
  DISSOLVE: 2.8,

  // A drawing's place
  /** CSS pixels between the drawing's frame and the headline. */
  GAP: 8,
  /** The drawing's height, in window heights. */
  TALL: 0.28,

  // Lines that leave a drawing
  /** Pace while they come loose, then while they wind outward. */
  LETGO: 1.1,
  SPIRALPACE: 1,
  /** Where on a line's way it begins to join the ring. */
  JOIN: 0.07,
  /** How far lines rise before they fall, how far they fall and how far aside, in window heights. */
  RISE: 0.12,
  DROP: 0.1,
  SLANT: 0.2,
  /** The spiral's smallest circle, as a share of the ring's. */
  SPIRALFROM: 0.22,
  SPIRALTURNS: 0.5,
  /** Exponents by which the spiral unwinds and grows. */
  SPIRALEASE: 0.9,
  SIZEEASE: 0.8,

  // Lines that arrive
  /** The cloud from which they come, in shares of the window's smaller side, and how much wider it starts. */
  CLOUD: 0.75,
  INSPREAD: 1.8,
} as const

export type IntroTuning = Readonly<Record<keyof typeof introTuning, number>>
