/*
 * Finds the icon for a step by its label, which is the same text that the person reads beside it.
 * The lookup tries an exact match first, then the beginning "Effort", and ends at a wrench, so
 * every label gets an icon and a new kind of step needs no entry here to be shown. Each icon is
 * imported from its own path, which keeps the rest of the large icon library from being loaded
 * along with these.
 */
import type { Icon } from '@phosphor-icons/react'
import { AppWindowIcon } from '@phosphor-icons/react/dist/csr/AppWindow'
import { BookOpenIcon } from '@phosphor-icons/react/dist/csr/BookOpen'
import { ClockCounterClockwiseIcon } from '@phosphor-icons/react/dist/csr/ClockCounterClockwise'
import { DownloadSimpleIcon } from '@phosphor-icons/react/dist/csr/DownloadSimple'
import { ExportIcon } from '@phosphor-icons/react/dist/csr/Export'
import { EyeIcon } from '@phosphor-icons/react/dist/csr/Eye'
import { FilmStripIcon } from '@phosphor-icons/react/dist/csr/FilmStrip'
import { FolderOpenIcon } from '@phosphor-icons/react/dist/csr/FolderOpen'
import { GaugeIcon } from '@phosphor-icons/react/dist/csr/Gauge'
import { GitBranchIcon } from '@phosphor-icons/react/dist/csr/GitBranch'
import { ImageIcon } from '@phosphor-icons/react/dist/csr/Image'
import { ImagesIcon } from '@phosphor-icons/react/dist/csr/Images'
import { ImagesSquareIcon } from '@phosphor-icons/react/dist/csr/ImagesSquare'
import { ListChecksIcon } from '@phosphor-icons/react/dist/csr/ListChecks'
import { MagicWandIcon } from '@phosphor-icons/react/dist/csr/MagicWand'
import { MagnifyingGlassIcon } from '@phosphor-icons/react/dist/csr/MagnifyingGlass'
import { MicrophoneIcon } from '@phosphor-icons/react/dist/csr/Microphone'
import { MusicNotesIcon } from '@phosphor-icons/react/dist/csr/MusicNotes'
import { PencilLineIcon } from '@phosphor-icons/react/dist/csr/PencilLine'
import { PlugIcon } from '@phosphor-icons/react/dist/csr/Plug'
import { SealCheckIcon } from '@phosphor-icons/react/dist/csr/SealCheck'
import { SparkleIcon } from '@phosphor-icons/react/dist/csr/Sparkle'
import { SpeakerHighIcon } from '@phosphor-icons/react/dist/csr/SpeakerHigh'
import { StackIcon } from '@phosphor-icons/react/dist/csr/Stack'
import { TextTIcon } from '@phosphor-icons/react/dist/csr/TextT'
import { UserCheckIcon } from '@phosphor-icons/react/dist/csr/UserCheck'
import { WaveformIcon } from '@phosphor-icons/react/dist/csr/Waveform'
import { WrenchIcon } from '@phosphor-icons/react/dist/csr/Wrench'

/**
 * The keys must equal the labels to the letter, in case and spacing, so a label reworded elsewhere
 * silently falls back to the wrench. "Generating an image" gives the sparkle and "Generating
 * images" the wand, but "Generating image" would match neither and give the wrench. A Map is asked
 * rather than the plain object, since a label like "constructor" would find an inherited member
 * there instead of nothing. It is built once when the module loads, so a label keeps the same
 * component between renders and React doesn't mount the icon anew.
 */
const icons = new Map(
  Object.entries<Icon>({
    'Reading design guidance': BookOpenIcon,
    'Inspecting your design': MagnifyingGlassIcon,
    'Creating your design': PencilLineIcon,
    'Previewing your design': EyeIcon,
    'Opening the editor': AppWindowIcon,
    'Checking your latest edits': ClockCounterClockwiseIcon,
    'Exporting your design': ExportIcon,
    'Checking design quality': SealCheckIcon,
    'Running the design checklist': ListChecksIcon,
    'Finding project designs': FolderOpenIcon,
    'Finding assets': ImagesIcon,
    'Looking up image models': SparkleIcon,
    'Generating an image': SparkleIcon,
    'Generating a video clip': FilmStripIcon,
    'Generating speech': MicrophoneIcon,
    'Generating music': MusicNotesIcon,
    'Generating a sound': SpeakerHighIcon,
    'Generating images': MagicWandIcon,
    'Collecting generated images': ImagesSquareIcon,
    'Preparing variations': GitBranchIcon,
    'Building variations': StackIcon,
    'Adding assets': ImageIcon,
    'Importing your design': DownloadSimpleIcon,
    'Naming your design': TextTIcon,
    'Connecting your Brisel account': PlugIcon,
    'Listening to the audio': WaveformIcon,
    'Waiting for your review': UserCheckIcon,
  }),
)

/** The picture of a step, by the label that the host gives it. */
export const stepIcon = (label: string): Icon =>
  icons.get(label) ?? (label.startsWith('Effort') ? GaugeIcon : WrenchIcon)
