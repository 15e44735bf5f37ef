import { briefRules } from '../format/briefRules'
import { colorWordsIn } from '../look/palettes'
import { lookWords } from '../look/themes'
import { notesWords } from '../texts/speakerNotes'
import { numberWords } from './numbersIn'

/** The words in which people speak to whoever designs, a list for each meaning, English above German. `_` is a blank, `*` any ending. */
const words = (...lists: readonly string[]): RegExp => {
  const all = lists.join(' ').trim().split(/\s+/)
  const longestFirst = all.sort((a, b) => b.length - a.length).join('|')
  const source = longestFirst.replaceAll('_', ' ').replaceAll('*', '\\p{L}*')
  return new RegExp(`(?<![\\p{L}\\d’'])(?:${source})(?![\\p{L}\\d])`, 'giu')
}

const everywhere = (pattern: RegExp): RegExp => new RegExp(pattern.source, 'giu')

/** What is made. */
export const kinds: readonly RegExp[] = briefRules.map((rule) => everywhere(rule.words))

/** "A birthday card" says by its name what stands on it. */
export const greetingCards = words(
  "birthday_(?:post)?cards? thank[_-]you_(?:post)?cards? christmas_(?:post)?cards? xmas_cards? new_year(?:[’']s)?_cards? get[_-]well_cards?",
  'geburtstags(?:post)?karten? dankes(?:post)?karten? weihnachts(?:post)?karten? neujahrs(?:post)?karten? genesungskarten?',
)

/** Whoever wants one of these leaves open what it is. */
export const anyDesign = words('a_design something', 'ein_design etwas')

const counted = words(
  'reichen genügen will_do pages? slides? cards? screens? screenshots? posts? stories scenes? formats? sizes versions? posters? flyers? of_them pieces seconds? secs? minutes?',
  'seiten? folien karten szenen formaten? größen stück bilder texte sekunden? minuten?',
)
const number = '\\d+(?:[.,]\\d+)?'
const unit = '\\s?(?:mm|cm|m|in|inch(?:es)?|px|pixels?|zoll|″|")'

/** How large, how long, how many, and where it is shown. */
export const formats: readonly RegExp[] = [
  greetingCards,
  new RegExp(`(?<![\\p{L}\\d.,:])(?:\\d{1,3}|${numberWords})[ -](?:\\p{L}+[ -]){0,3}?${counted.source}`, 'giu'),
  new RegExp(`(?<!\\d)${number}(?:${unit})?\\s?(?:x|×|by|mal)\\s?${number}(?:${unit})?(?!\\p{L})`, 'giu'),
  new RegExp(`(?<!\\d)${number}${unit} (?:bleed|beschnitt|anschnitt)(?!\\p{L})`, 'giu'),
  new RegExp(`(?<!\\d)${number}${unit}(?!\\p{L})`, 'giu'),
  /(?<![\d:.,])\d{1,2} ?: ?(?:\d|16)(?![\d:])/g,
  /(?<![\p{L}\d])\d{1,3}[ -]?(?:s|secs?|seconds?|sek|sekunden?)(?![\p{L}\d])/giu,
  everywhere(notesWords),
  words(
    '[abc][0-8] dl us_letter tabloid landscape portrait square upright vertical horizontal wide(?:screen)? tall_narrow in_a_row bleed both_sides two[_-]sided double[_-]sided front_and_back',
    'din[_-]?[abc][0-8] din[_-]?lang quer(?:format)? hoch(?:format|kant)? quadrat(?:isch*)? klappkarte beschnitt anschnitt beidseitig* doppelseitig*',
  ),
  words(
    'instagram insta tik_?tok you_?tube linked_?in facebook pinterest twitter whats_?app social(?:_media)? reels feed status (?:app|play)_store',
    'print(?:ed|ing)? web(?:site)? online newsletters? phones? tablets? ipads? shop_windows? fence fridge noticeboard',
    'druck soziale_medien handys? schaufenster zaun kühlschrank schwarze_brett',
  ),
]

export const withoutPictures = words(
  'no_(?:stock_)?(?:photos?|pictures?|images?) without_(?:photos?|pictures?|images?) (?:type|text|words)_only nothing_else',
  'keine?_(?:bild(?:er)?|fotos?) ohne_(?:bild(?:er)?|fotos?) nur_(?:text|schrift) mehr_nicht',
)
export const largeWords = words('(?:big|large|huge)_(?:type|letters|text)', 'große?_(?:schrift|buchstaben)')
export const serifs = words('(?:sans[_-]?)?serifs?', 'serifen serifenlos ohne_serifen')

/** How it looks, as far as the agent heeds it. */
export const looks: readonly RegExp[] = [...colorWordsIn, ...lookWords, withoutPictures, largeWords, serifs]

export const hardCuts = words('hard_cuts?', 'harte_schnitte')

/** What is to be heard of a film; on a poster it's what people come for. */
export const sounds = words(
  'voice(?:-?overs?)? narrat* speaker spoken music soundtrack sound_effects? sounds? upbeat background',
  'stimme sprecher* musik geräusche? ton hintergrund',
)

/** What there is to a design, whatever is said of it. */
export const parts = words(
  'looks? looking feels? feeling styles? tones? mood vibes? atmosphere colou?rs? colou?red (?:club|brand)_colou?rs accent palettes? shades? designs? layouts? background version',
  'captions? names prices descriptions? make_it keep_it ideas? (?:can_be_)?read(?:able)?_from_[^.,;]{0,60} readable read mode neon name type lettering title_page dark_(?:text|type|letters) letters prints? this_photo these_(?:photos|pictures) my_(?:photos|pictures) from_this (?:the_)?attached screens? text wording button label slides? pages?',
  'schrift druck lesbar lesen (?:vorne_)?(?:ein_)?titelblatt top preise namen beschreibungen stil ton stimmung wirkung farben? farbtöne farbwelt akzent größe gestaltung design aussehen wirken texte? seiten? folien? knopf beutel hintergrund',
)

export const pictures = words(
  'photos? pictures? images? drawings? illustrations?',
  'fotos? bild(?:er)? illustrationen?',
)

/** Parts that the agent leaves as they are, unless it says so. */
export const otherParts = words(
  'photo(?:graph(?:s|y|ic)?)?s? pictures? images? illustrat* drawings? icons? emojis? logos? clip[_-]?arts? qr[_-]?codes? charts? borders? frames? textures? gradients? stickers?',
  'typefaces? fonts? letterpress headlines? titles? pound_sign euro_sign paper board foil lines? white_?space space moody boho promises? stays_small kraft_paper call_to_action fades? cuts? eyelets person model exclamation_marks? descriptions?',
  'fotos? bild(?:er)? illustrationen? *logos? icons *cliparts? rahmen verlauf schriftarten? ösen handschrift* weißraum platz rand papier *töne lesbar *kitschig*',
)

/** What people don't want to see, though no design has it by itself. */
export const pictured = words(
  'hearts? balloons? flowers? trees? skulls? stars? glitter people food teeth',
  'herzen? ballons? blumen bäume *zweige? sterne glitzer menschen essen zahn kreuz',
)

/** With these somebody asks for something, or doesn't want it. */
export const denials = words(
  "no not nothing without avoid never don[’']?t needn[’']?t",
  'kein* nicht nichts nix ohne vermeid* weder',
)
export const requests = words(
  'please pls has_to have_to goes_on stays yes then first each erst dann keep make makes leave use put show draw write can_you could_you should must needs? only if_(?:you_can|possible)',
  'bitte mach* lass* nimm zeig* soll(?:en)? sollte* muss nur lieber jede[rs]? viel wenig wär*',
)

/** Words that say nothing by themselves. */
export const fillers = words(
  "an? the in on with and or but of for to as at by from into its be that these then finally u i i['’]d we we['’]d you me us our my would will like want need have has give build create lay out",
  "produce do does look using help turn can could it very really quite rather a_bit little more less too also just all some any same one needed obviously this außer last alone their that[’']s rundherum new short small quick long simple nice good great",
  "so_(?:people|we|everyone|that)_[^.,;]{0,80} beautiful lovely cool pretty confident folded greeting pitch product promo series hi hello hey there thanks thank pls let[’']s high[_-]quality eye[_-]catching about around approx nothing_else set",
  'damit_[^.,;]{0,80} am eine?[nrms]? der die das den dem des im mit und oder aber von für fürs zu[mr]? als an auf bei aus es sein kann kannst könnt könntest erstell* entwirf gestalte[nt]? brauch* möchten? hätten?',
  'gern gerne ich wir du ihr mir uns unsere?[nrms]? meine?[nrms]? sehr recht ganz etwas mehr weniger auch alles? gleichen? neue?[nrs]? kurze?[nrs]? kleine?[nrs]? schön* gute?[nrs]? drauf',
  'anbei wie_besprochen hallo moin danke dankeschön vielen_dank ca etwa rund noch_?mal noch bräuchte zusätzlich wieder mehr_nicht dafür dazu',
)

/** What a letter begins and ends with. */
export const courtesies = words(
  'hi hello hey dear fwd many_thanks thanks thank_you cheers (?:best|kind|warm)_regards regards best_wishes best',
  'hallo moin liebe[rs]? sehr_geehrte* viele_grüße liebe_grüße beste_grüße herzliche_grüße mit_freundlichen_grüßen danke vg lg wie_besprochen',
)

/** What leads over from the words for a design to what it is about. */
export const joints = words(
  'for 4(?=_) about on of from announcing promoting saying reading called titled named to_(?:announce|promote|celebrate|say) (?:that|which)_(?:says|announces|tells) with_the_(?:title|text|words)',
  'für fürs über zu[mr]? von vom namens mit_dem_(?:titel|text)',
)

/** Whoever begins so speaks to the agent, to the end of the sentence. */
export const addresses = words(
  "theme_is i_run we_run i_own that[’']s_all ask_(?:me|us) help_(?:me|us) tell_(?:me|us) show_(?:me|us) you_(?:can_)?(?:decide|choose|write) you_can_write (?:don[’']?t|do_not|never)_(?:promise|say|mention|write|invent)",
  'frage?t?_(?:mich|uns) hilf_(?:mir|uns) zeige?_(?:mir|uns) du_(?:entscheidest|darfst) ich_führe wir_führen',
)

/** Before its name is said: "pictures for my app". */
export const nameless = words(
  'launch announce* product app ideas? case pictures photos some(?:one|body|thing) care company event practice business shop this attached',
  'produkt idee bilder firma jemand* praxis geschäft laden veranstaltung',
)

/** Words for what comes after them. */
export const labels = {
  name: words('called named', 'heißt heisst namens'),
  title: words('headline heading title', 'überschrift titel'),
  /** Each thing after it is one of its own. */
  list: words('texts captions scenes slides pages stories', 'texte szenen folien seiten'),
  text: words(
    'text text_\\d name scene below underneath caption content details info information words wording tag_?line slogan claim subtitle brand company shop handle button address end is are says? saying reads?',
    'szene drunter darunter inhalt angaben worte unterzeile untertitel motto adresse ende betrieb firma marke knopf ist sind steht',
  ),
  look: words(
    'colou?rs? style look tone mood format size font typeface music length audience',
    'farben? stil ton stimmung schrift musik länge zielgruppe größe',
  ),
}

/** What there is no picture of to print on. */
export const unprintable = words(
  'hoodies? sweatshirts? tote_bags? (?:coffee_|paper_)?bags? mugs? cups? caps? bottles?',
  'jutebeutel beutel tassen? becher kappen? flaschen?',
)

/** Where nothing can be printed. */
export const elsewhere = words('sleeves? collar hood pocket', 'ärmel kragen kapuze tasche')

/** The front and the back of what has two sides. */
export const sides = [
  words('front outside label', 'etikett vorne? vorderseite außen'),
  words('back inside', 'hinten rückseite innen'),
] as const

/** With these, somebody who types without any stops begins anew. */
export const beginnings = words(
  'missing last_seen very dont don’t call text_me reward rsvp please bring tickets? doors big_letters make_it price_is theme_is captions you_can no its_called \\d+_(?:screens|slides|pages)',
  'vermisst melden brauche was_sind',
)

/** What is a title by itself: "Menu", above its dishes. */
export const titledKinds = words(
  'menu price_?list drinks_list wine_list timetable schedule programme opening_hours',
  'speisekarte getränkekarte weinkarte mittagskarte abendkarte kursplan stundenplan fahrplan preisliste programm öffnungszeiten',
)

/** What an invitation is for says less than who invites, and nothing of who has won. */
export const occasions = words(
  'wedding party birthday gig concert result',
  'hochzeit geburtstag konzert taufe ergebnis',
)

/** Who has lost something says so first. */
export const searches = words('lost missing found stolen', 'vermisst gesucht entlaufen gefunden')
