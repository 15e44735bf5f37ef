/*
 * Gives the wording of notifications as pairs, English first and German second. A text with
 * {{seconds}} is filled in by whoever looks it up: with 5, the short form reads "5s". Both halves
 * of a pair need the same placeholders, because texts.test.ts compares them.
 */
import type { TextTable } from './TextTable'

/**
 * `satisfies` checks the shape but keeps the exact keys in the type, which an annotation as
 * TextTable could widen. A key may also continue another one, as
 * 'notification.dismissal.never.description' does, without replacing it.
 */
export const notificationTexts = {
  'notification.dismissal.label': ['Dismiss notifications', 'Dismiss notifications'],
  'notification.dismissal.never': ['Never', 'Never'],
  'notification.dismissal.never.description': [
    'Notifications stay until dismissed',
    'Notifications stay until dismissed',
  ],
  'notification.dismissal.open': ['Change how long notifications stay', 'Change how long notifications stay'],
  'notification.dismissal.seconds': ['{{seconds}}s', '{{seconds}}s'],
  'notification.dismissal.seconds.description': [
    'Notifications stay for {{seconds}} seconds',
    'Notifications stay for {{seconds}} seconds',
  ],
  'notification.error': ['Error', 'Error'],
  'notification.redo': ['Redo', 'Redo'],
  'notification.separateAudio.noAudio': ['No audio', 'No audio'],
  'notification.speed.clampedDuration': [
    'Speed limited. Duration adjusted to achievable value.',
    'Speed limited. Duration adjusted to achievable value.',
  ],
  'notification.speed.noAudioAtSpeed': ['No audio at speed', 'No audio at speed'],
  'notification.success': ['Success', 'Success'],
  'notification.transitions.appliedToAll': ['Applied to all', 'Applied to all'],
  'notification.transitions.removedAll': [
    'All transitions in this track were removed.',
    'All transitions in this track were removed.',
  ],
  'notification.transitions.replacedAnimation': [
    "The transition replaced the clips' animations.",
    "The transition replaced the clips' animations.",
  ],
  'notification.undo': ['Undo', 'Undo'],
} satisfies TextTable
