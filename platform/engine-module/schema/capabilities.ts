/**
 * Which kinds of blocks can do what, asked as `supports…` and `has…` on any block. Crop and content fill are decided by the
 * block's present fill (`geometry/`).
 */
export const capabilities = {
  Fill: ['page', 'graphic', 'text', 'caption'],
  Shape: ['page', 'graphic', 'exclusionArea'],
  Stroke: ['page', 'graphic', 'text', 'caption'],
  DropShadow: ['graphic', 'text', 'caption'],
  BackgroundColor: ['text', 'caption'],
  Effects: ['page', 'graphic', 'text'],
  Blur: ['page', 'graphic', 'text', 'caption'],
  Opacity: ['page', 'graphic', 'text', 'caption', 'group'],
  BlendMode: ['graphic', 'text', 'caption', 'group'],
  Animation: ['graphic', 'text', 'caption', 'group'],
  Transition: ['graphic', 'text', 'group'],
  Duration: ['page', 'graphic', 'text', 'caption', 'group', 'audio', 'animation', 'transition'],
  TimeOffset: ['graphic', 'text', 'caption', 'group', 'audio'],
  Trim: ['audio', 'fill/video'],
  PlaybackTime: ['page', 'audio', 'fill/video'],
  PlaybackControl: ['page', 'audio', 'fill/video'],
  PlaceholderBehavior: ['text', 'fill/image', 'fill/video'],
  PlaceholderControls: ['page', 'graphic', 'text'],
  Modifiers: [],
  Masks: [],
  TextAnimators: [],
} as const satisfies Record<string, readonly string[]>

export type Capability = keyof typeof capabilities
