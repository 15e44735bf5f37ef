/*
 * Declares what is stored about time, motion and sound: lengths, tracks, audio files, easing,
 * animation and transition options, fades and playback. The tables pair a key with a field built
 * by the helpers of `./field`, most of which get the initial value here. Most property tables are
 * keyed by a slash path, while `timeFields` uses plain names. The two lists of kinds hold the
 * names that the option paths take their middle part from.
 */
import { type AnimationEasing, animationEasings } from 'editor-kit/module'
import { enums, min, type } from 'superstruct'
import { black } from './color'
import { address, bool, choice, color, float, int, passing, record, seconds } from './field'
import { finite } from './forms'

export const durationProperties = { 'playback/duration': seconds(5) }
export const groupProperties = { 'playback/timeRemapEnabled': bool(false), 'group/composition': bool(false) }
export const trackProperties = { 'track/automaticallyManageBlockOffsets': bool(true) }
export const audioProperties = { 'audio/fileURI': address() }

/**
 * Starts as `EaseOut`, whereas the fades further down start as `Linear`.
 */
export const easingProperties = { animationEasing: choice(animationEasings, 'EaseOut') }

/**
 * Slide and wipe share this list, so a direction added here becomes a choice of both; grow has its
 * own.
 */
const directions = ['Up', 'Right', 'Down', 'Left'] as const

/** Options that only some kinds of animation have, by full path. */
export const animationProperties = {
  'animation/grow/direction': choice(
    ['Horizontal', 'Vertical', 'Center', 'TopLeft', 'TopRight', 'BottomLeft', 'BottomRight'],
    'Center',
  ),
  'animation/slide/direction': choice(directions, 'Right'),
  'animation/wipe/direction': choice(directions, 'Right'),
}

/** The same of transitions. */
export const transitionProperties = {
  'transition/fade/color': color(black),
  'transition/color-wipe/color': color(black),
}

/**
 * Names here are joined by underscores, those of transitions by hyphens. `slide`, `fade` and
 * `wipe` are in both lists, so a name alone doesn't tell which of the two is meant.
 */
export const animationKinds = [
  'slide',
  'pan',
  'fade',
  'blur',
  'grow',
  'zoom',
  'pop',
  'wipe',
  'baseline',
  'crop_zoom',
  'spin',
  'ken_burns',
  'spin_loop',
  'fade_loop',
  'blur_loop',
  'pulsating_loop',
  'breathing_loop',
  'jump_loop',
  'squeeze_loop',
  'sway_loop',
  'scale_loop',
  'typewriter_text',
  'block_swipe_text',
  'spread_text',
  'merge_text',
] as const

export const transitionKinds = [
  'none',
  'cross-fade',
  'cross-blur',
  'cross-spin',
  'cross-zoom',
  'cross-warp',
  'push',
  'slide',
  'stack',
  'splice',
  'diagonal-splice',
  'fade',
  'fade-to-white',
  'fade-to-black',
  'color-wipe',
  'line-wipe',
  'wipe',
  'clock-wipe',
  'chop',
  'gradient-fade',
  'two-stripes',
] as const

export interface Fade {
  readonly duration: number
  readonly easing: AnimationEasing
}

/**
 * The lower bound is inclusive: a duration of 0 passes, as the initial fades need, and −0.1 is
 * refused.
 */
const fadeForm = type({ duration: min(finite, 0), easing: enums(animationEasings) })

/** Time and sound of clips and media. Trims are in played seconds at the present speed. */
export const timeFields = {
  timeOffset: seconds(0),
  trimOffset: seconds(0),
  /** Below 0 while it is the whole medium. */
  trimLength: seconds(-1),
  looping: bool(false),
  /** Which of the sounds in its file an audio block plays. */
  soundTrack: int(0),
  muted: bool(false),
  volume: float(1),
  playbackSpeed: float(1),
  fadeIn: record<Fade>({ duration: 0, easing: 'Linear' }, fadeForm),
  fadeOut: record<Fade>({ duration: 0, easing: 'Linear' }, fadeForm),
  playing: passing(bool(false)),
  playbackTime: passing(seconds(0)),
  soloPlaybackEnabled: passing(bool(false)),
}
