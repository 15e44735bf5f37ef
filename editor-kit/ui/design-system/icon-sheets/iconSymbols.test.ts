/*
 * Holds the two sheets of symbols to fixed lists of icon names. The ids are read back out of the
 * markup and compared with the lists, so an icon that is missing, extra, renamed or out of order
 * fails the test, and so does one whose markup has another form than a single path.
 */
import { expect, test } from 'vitest'
import { fileIconSymbols, generalIconSymbols } from './iconSymbols'

// The editor's parts and those who build it in name icons by these ids, as plain text.
const generalNames = `
  Adjustments AdvancedTextSettings Animation Appearance Apps ArrowDown ArrowDownLeft ArrowDownRight ArrowLeft
  ArrowRight ArrowUp ArrowUpLeft ArrowUpRight ArrowsCenter ArrowsDirectionChange ArrowsDirectionHorizontal
  ArrowsDirectionVertical ArrowsExpand AsClip AsOverlay Audio AudioAdd AutoTextAlignLeft AutoTextAlignRight
  BezierMirrorAngle BezierMirrorAngleLength BezierMirrorNone Blendmode Blur BooleanExclude BooleanIntersect
  BooleanSubstract BooleanUnion Caption CaseLowercase CaseTitleCase CaseUppercase CheckboxCheckmark CheckboxMixed
  Checkmark ChevronDown ChevronLeft ChevronRight ChevronUp Clock ColorFill ColorGradientAngular ColorGradientLinear
  ColorGradientRadial ColorOpacity ColorSolid ConnectionLostSlash Copy CornerJoinBevel CornerJoinMiter
  CornerJoinRound Crop CropCoverMode CropCropMode CropFitMode Cross CrossRoundSolid CustomLibrary DefaultNone
  Download DropShadow Duplicate DurationSpeed Edit Effects Error EyeClosed EyeDropper EyeOpen Filter FlipHorizontal
  FlipVertical Group GroupEnter GroupExit Image InAnimation Info LayerBringForward LayerBringForwardArrow
  LayerBringToFront LayerBringToFrontArrow LayerOpacity LayerSendBackward LayerSendBackwardArrow LayerSendToBack
  LayerSendToBackArrow Layers LayoutFree LayoutHorizontal LayoutVertical Library LinkClosed LinkOpen LockClosed
  LockOpen LoopAnimation LoopClip Minus MoreOptionsHorizontal Move MultiSelection None ObjectAlignBottom
  ObjectAlignDistributedHorizontal ObjectAlignDistributedVertical ObjectAlignHorizontalCenter ObjectAlignLeft
  ObjectAlignRight ObjectAlignTop ObjectAlignVerticalCenter OrientationToggleLandscape OrientationTogglePortrait
  OutAnimation PageResize Paste PathArch PathCircle PathElevate PathWave Pause PlaceholderConnected
  PlaceholderStripes Play Plus Position Redo Rename Repeat RepeatOff Replace Reset RotateCCW90 RotateCW Save Scale
  Search Settings ShapeStar Shapes Share SidebarOpen Split Sticker StrokeCapRound StrokeCapSquare StrokeDash
  StrokeDotted StrokePositionCenter StrokePositionInside StrokePositionOutside StrokeSolid StrokeWeight Success
  Template Text TextAlignBottom TextAlignCenter TextAlignJustified TextAlignLeft TextAlignMiddle TextAlignMixed
  TextAlignRight TextAlignTop TextAutoHeight TextAutoSize TextBold TextBulletList TextFixedSize TextItalic
  TextNumericList TextStrikethrough TextUnderline Timeline ToggleIconOff ToggleIconOn TransitionIsSet TrashBin
  TriangleDown TriangleUp TrimMedia Typeface Undo Ungroup Upload VectorBend VectorSelect Video Volume VolumeMute
  Warning ZoomIn ZoomOut
`
/**
 * Listed in the order in which the sheet holds them, because the comparison below counts the
 * order.
 */
const fileNames = `
  BrandsAgenciesMove File FileCheck FileDraft FileEdit FileExport FileImport FileMetadata FileMove FilePlus
  FileSettings FileUpload Folder FolderArchive FolderArchiveExport FolderArchiveImport FolderDraft FolderMove
  FolderPlus Frame FrameMinus FramePlus FrameVideo ImageExport MultipageFile PDFExport PDFFile PDFImport
  PDFMultipageFile ProductPlus TemplateEdit TemplatePlus TemplateVideo TemplateVideoPlus VideoExport VideoPlus
`

// Runs once for each sheet. The first entry only fills the `%s` in the title, so the function
// ignores it.
test.each([
  ['general', generalIconSymbols, generalNames],
  ['file', fileIconSymbols, fileNames],
])('every %s icon has one drawing under its id', (_, symbols, names) => {
  // Matches a symbol only if it holds exactly one path whose last attribute is a `d` that starts
  // with `M` and goes on after it. A symbol with two paths or an empty drawing is passed over, and
  // its id is then missing from `drawn`. The `g` flag is required: `matchAll` throws without it.
  // Index 0 of a match is the whole text, so the id is taken from index 1.
  const drawn = [...symbols.matchAll(/<symbol id="([^"]+)"[^>]*><path [^>]*d="M[^"]+"\/><\/symbol>/g)].map(
    ([, id]) => id,
  )
  // `trim` has to come before `split`, or the line breaks at both ends of the list would each
  // yield an empty name. `toEqual` on arrays compares length and order as well as content, which
  // also catches an id that is drawn twice.
  expect(drawn).toEqual(
    names
      .trim()
      .split(/\s+/)
      .map((name) => `@zelvan/${name}`),
  )
})
