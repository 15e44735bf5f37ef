/**
 * Briefs as people write them, with the marks that tell what each of their words is for: a {headline}, [words for the page], each phrase
 * by itself, and a ‹wish that isn't done›. All else is said to whoever designs. A line that begins with | goes on with the brief above.
 *
 * The reader learns from these. A brief that it reads wrongly is mended by some more that are like it; one that it reads rightly from
 * the others needn't stand here.
 */
export const examples = `
Poster for our {summer party} on [Friday 12 June] at [the Old Mill], blue and white
We need an A3 poster for the {school fair} on [Saturday 4 May, 10 to 3]. [Cake, games, face painting]. [Free entry]. Make it bright and fun.
Hi! I'd like an Instagram post announcing our {new brunch menu}. [From Sunday], [9 to 2], [book via the link in bio]. Warm colours, no emojis.
poster for {garage sale} [sat 9-1] [22 elm st] [lots of toys and tools] [cash only]
Wedding invitation for {Tom & Priya}, [14 August 2027], [3 pm], [Saint Mary's Church, Oxford]. [Dinner and dancing afterwards at the Boat Club]. Elegant, sage green, ‹a thin gold frame›.
Menu for our {café}, A5: [flat white 3.50], [cappuccino 3.80], [carrot cake 4], [toast with jam 3]. Simple and clean.
A 20-second film for our {bike shop}: {Spring check}, [Chain, brakes, lights], [Only £35], [Book today]. Upbeat music, vertical.
Sticker that says {Handle with care}, round, red on white.
Tshirt for our quiz team, front says {Quizzy Rascals}, back says [We peaked in round one]. Black shirt, white letters.
I need a banner for LinkedIn: {Helping small shops get found}. [Marta Nowak, Marketing Consultant]. Navy, professional.
Lost dog poster. {Lost dog}: [Pepper], [small black terrier with a red collar]. [Last seen near Victoria Park on Sunday evening]. [Please call 07700 900 451]. [Reward]. Big letters please.
Need something for our {book club}, A4, for the library noticeboard. [First Tuesday of the month, 7.30 pm]. [This month: The Salt Path]. [New faces welcome]. Not too childish.
Story for Instagram: {Last chance}! [Our ceramics sale ends tonight at 10]. [20% off all bowls]. Pastel colours.
Could you design a gift voucher for my salon? {One hour just for you}. [Facial and head massage], [worth £60]. [Valid for a year]. [Salon Lune, 8 King Street]. Soft pink, elegant.
We are a choir of 30 people and need a concert poster. {Songs for a Short Night}. [21 June 2027, 9 pm], [St Luke's Church]. [Tickets £10, under 18s free]. ‹A photo of a lantern would be nice›.
App store screenshots for my running app {Stride}. Captions: [Start where you are], [See your week at a glance], [Run with friends], [No ads, ever]. Orange.
Certificate for {Amelia Stone} for [completing the beginners' swimming course], [12 December 2026]. [Coach: Rob Ellis]. Blue, classic.
podcast cover for {Two Cups Later}, [with Ines and Jo], coffee, yellow
Campaign for our {autumn sale}: Instagram post, story and a web banner. [Up to 40% off coats], [until 31 October], [northandpine.com]. Rust and cream.
Poster A2 for the {Night of Museums}, [16 May 2027, 6 pm to midnight], [twelve museums, one ticket], [€15]. Dark blue, modern, no photos.
Real estate flyer. {Sunny flat with a balcony}, [3 rooms, 74 m²], [€1,150 a month], [Viewing on Saturday at 11], [Call Nora Beck, 0151 555 0173]. Clean and modern
Einladung zum {Sommerfest} am [Samstag, 12. Juli], [ab 15 Uhr], im [Garten der Familie Krause]. Bunt und fröhlich.
Plakat für unser {Schulkonzert}, A3. [Donnerstag, 18. März, 19 Uhr], [Aula der Goetheschule]. [Eintritt frei]. Bitte ohne Fotos.
Kannst du mir einen Flyer für meinen {Yogakurs} machen? [Immer montags um 18 Uhr], [Gemeindehaus, Kirchweg 4]. [10 € pro Stunde]. Ruhige Farben.
Wir brauchen ein Plakat für den {Flohmarkt} am [9. Mai von 9 bis 14 Uhr], [Marktplatz Bergen]. [Standgebühr 10 €]. [Anmeldung bei Frau Keller, 0561 555 123]. Gelb und rot.
Geburtstagskarte für meine Oma. Vorne: {Alles Liebe zum 80.} Innen: [Von deinen Enkeln Mia und Paul]. Mit Blumen.
Hallo, ich bräuchte eine Einladung zur Taufe von {Emil Johann}. [Sonntag, 18. April 2027, 10.30 Uhr], [St. Martin, Neustadt]. [Danach Mittagessen im Lindenhof]. Hellblau, zart, ‹mit einer kleinen Taube›.
Gutschein für meine Massagepraxis. {Eine Stunde Ruhe}. [Ganzkörpermassage im Wert von 65 €]. [Praxis Hände & Zeit, Am Anger 3]. Naturtöne
‹Logo unten rechts bitte›. Das Plakat ist für unseren {Vortrag über Wildbienen}, [Mittwoch 19 Uhr, Volkshochschule Raum 12]
Vermisst! Unser Kater ist weg. Plakat: {Kater vermisst}, [Findus, rot getigert, sehr scheu]. [Seit Montag in der Südstadt verschwunden]. [Hinweise an 0176 555 0199]. [Finderlohn 100 €]
Kampagne für die {Energieberatung} der Stadtwerke: Plakat A1, Post und Banner. [Kostenlos bis Ende Mai]. [Termine unter 0800 555 01]. Blau und Gelb, modern
Aufkleber mit der Aufschrift {Hier wohnt ein Hund mit Meinung}, quadratisch, gelb
we need ads for our gym, story and post. {First month free}. [No contract]. [24/7]. [Ironworks Gym, Station Road]. black and neon green, energetic
make a menu, bar called {Low Tide}. [negroni 9], [spritz 8.5], [gin and tonic 8], [olives 4]. dark, elegant. prices on the right pls
Poster for my {photo exhibition} "{Empty Stations}". [Opening 6 May, 6 pm]. [Gallery on the Hill, Bath]. [Until 30 May, Tue to Sun 11 to 5]. White, lots of space
The charity run is back! Please do a poster and an Instagram story. {Run for the Lifeboats}, [5 km or 10 km], [Sunday 20 September], [start at the pier 10 am], [sign up at runlifeboats.org]
Please make a card to go with our wedding favours: {Love is sweet}, [take a treat]. [Ana & Luke, 5 June 2027]. Small, cream
A poster about {washing hands}, for children, A4: [Wet], [Soap], [Rub for 20 seconds], [Rinse], [Dry]. Colourful, funny
Instagram carousel: {5 signs your laptop needs help}. [It sounds like a plane], [The battery lasts an hour], [It's hot], [It forgets the Wi-Fi], [It's older than your phone]. Techy, blue
Save the date for our [reunion]: {Class of 1997}, [18 September 2027], [Riverside School gym], [details to follow]. Retro
I'm a dog walker, I need cards to leave at the vet. {Walkies with Wendy}, [Mon to Fri], [£12 an hour], [07700 900 774]. Friendly, green. My husband says there should be a dog on it.
Our restaurant is closed from [24 to 27 December]. Post please: {Merry Christmas from the Olive Branch}. [We are back on the 28th]. Red and green but classy.
short video, 10 sec, square. {New in: ramen}. [Every day from 5 pm]. [Noodle Bar Kiku]. Fast, fun
Banner for our stand at the trade fair, 2 m x 80 cm: {Pumps that never sleep}. [Hydrotec AG], [Hall 4, stand B12]. Blue, industrial
Poster: {Swap your clothes}. [Bring up to ten pieces, take home as many]. [Sunday 2 to 5 pm, Studio 8]. [Entry €3]. ‹QR code in the corner›. Pink and green
Programme for our {winter concert}, A5:
| [Opening: Sleigh Ride]
| [Solo: Emma Clarke, violin]
| [Interval]
| [Carols for everyone]
| [Mulled wine in the foyer]
| Deep red and gold please
Price list, A4
|
| {Hair by Lou}
| [Cut and blow dry £38]
| [Colour from £55]
| [Fringe trim £8]
| [Closed on Mondays]
|
| modern, black and white. our colour is mint though so maybe a bit of that
{Stundenplan} für die [Klasse 5b] als Aushang:
| [Mo 8–13 Uhr]
| [Di 8–15 Uhr]
| [Mi 8–13 Uhr]
| [Sportsachen nicht vergessen!]
| Bunt, A3
Plakat für das {Dorffest Kleinau}
|
| [Freitag 20 Uhr: Disco im Zelt]
| [Samstag 14 Uhr: Kinderfest]
| [Sonntag 10 Uhr: Frühschoppen mit Blaskapelle]
|
| [Freier Eintritt], ‹Sponsoren kommen unten hin›. Grün und Orange
5 posts for our anniversary:
| - {Ten years of Tiny Tools}
| - [2017: one table in a garage]
| - [2020: the first shop]
| - [2024: our own workshop]
| - [Thank you for every broken drill]
| Yellow and black, same look for all
Store-Listing für meine App {Kassenzettel}, 4 Screenshots:
| 1) [Fotografieren statt sammeln]
| 2) [Sieht, was teurer wurde]
| 3) [Teilt Ausgaben in der WG]
| 4) [Kostenlos und ohne Werbung]
| Türkis, freundlich
Invitation to our {housewarming}! [Saturday 5 June from 4], [12 Birch Lane, top floor]. [Bring a chair]. Relaxed, colourful, fits on a phone.
Pls do a quick poster for tomorrow: {Bake sale}, [room 204], [12 to 2 pm], [all money goes to the animal shelter]. Thanks!!
I'd love a card for my best friend who just had a baby. {Hello little one}. [Welcome to the world, Nora]. Soft colours, no storks.
Anzeige für die Zeitung, 90 x 60 mm: {Gärtner gesucht}. [Vollzeit, ab März]. [Baumschule Petersen, Tel. 04821 555 20]. Schwarz-weiß
We'd like a flyer for our {repair workshop}, [last Sunday of each month, 2 to 5 pm]. [Toasters, lamps, trousers]. [No appointment needed]. The last flyer was too crowded, so please keep it airy.
Poster A3 portrait. {Strawberries}. [Pick your own, £4 a punnet]. [Open daily 9 to 6]. [Hill Farm, follow the signs]. Red, big type, must be readable from a car
Social media post for a quote by our founder: "{We never wanted to be big, only good.}" [Ruth Adler, 1962]. Sepia, calm.
Story, please: {Q&A tonight} at [7 pm]. [Ask me anything about sourdough]. ‹Leave the middle free for the question box›.
hello, we are a kindergarten and look for {old rain jackets}. poster for the entrance. [Drop them in the blue box until Friday]. cheerful, with an umbrella
Flyer for a lecture: {How cities cool down}. [Prof. Dr. Lena Ortiz], [5 February, 6.15 pm], [Lecture hall 3]. [In English, with discussion]. Modern, blue-green, no stock photos
Etikett für unser Apfelgelee, 70 x 50 mm. {Omas Apfelgelee}, [2026], [200 g], [Zutaten: Äpfel, Zucker, Zitrone]. Altmodisch, grün
Poster fürs Kino: {Lange Filmnacht}. [Drei Filme, eine Karte], [14 €], [Freitag ab 20 Uhr], [Lichtspiele Altona]. Dunkel, mit großer Schrift
Karte zur Einschulung für Ben. Vorne: {Jetzt geht's los}! Innen: [Viel Glück wünschen Tante Ute und Onkel Kai]. Mit einer Rakete.
Kurzes Werbevideo für unsere {Buchhandlung Eselsohr}, 20 Sekunden: [Neue Bücher jeden Dienstag], [Lesung am 4. Mai], [Kaffee gibt es auch]. Ruhig, warm
We'd like a large poster for the {planetarium}. [New show: Rings of Saturn]. [Daily at 2 and 4 pm, Fridays also at 8]. [Adults €9, children €5]. Black and purple, ‹lots of tiny stars›.
can u do a flyer for {car wash saturday} [scouts troop 12] [supermarket car park] [10-2] [$8 per car] blue and orange
Design an A2 poster for "{The Glass Bees}", a play by our theatre group. [Premiere 9 October 2026, 7.30 pm]. [Further nights 10, 16 and 17 October]. [Kulturhof, Weststraße 30]. [Tickets €14 / €9]. ‹Handwritten title if possible›, no photos of actors
A poster to get people to {give blood}. [Tuesday 9 to 5, sports hall]. [It takes 30 minutes]. [Bring your ID]. Red and white, clear, nothing scary please
Please make an invitation to the opening of my studio: {Open Studio}, [Friday 5 March from 6 pm], [Backyard, second door, Hermannstraße 48]. [Wine, prints and a very small dog]. Off-white, playful.
I'm selling my bike. Notice for the supermarket: {Bicycle for sale}, [26 inch, new brakes, slightly squeaky], [£90], [call Jo after six: 07700 900 128]
Ad for the local paper, 100 by 70 mm, black and white: {Piano tuning}, [£65], [any piano, any mood], [Elias Grant 01632 960 233]
Make a story about our new trainer. {Meet Farida}. [Boxing on Mondays, yoga on Thursdays]. Strong colours, ‹her photo goes in the middle›.
The library wants a bookmark. Front: {Books are overdue? So are we all}. Back: [Mon to Sat 10 to 6], [libraryofmoor.org]. Old-fashioned
Valentine's menu, A5, two courses: [Beetroot carpaccio], [Sea bass with fennel]. {A table for two}. [€48 per person, wine not included]. Dark red, romantic, but please no hearts
I want a t-shirt for my dad's 60th. {Vintage 1967}, [limited edition]. Grey shirt, dark blue letters, front only.
Could you make us a label for honey? {Rooftop Honey}, [250 g], [harvested in July], [Zoe & Hannes, Leipzig]. Yellow, simple, ‹a small bee in the corner›.
Ten slides on {the history of chocolate}. [Bitter beginnings], [The Spanish secret], [The first bar], [Child labour], [Fair trade], [How it's made], [Dark, milk, white], [Myths], [Tasting], [Sources]. Brown, of course.
Our team is called {The Late Shift}. Shirts please, name on the front, [Est. at 2 a.m.] on the back. Black with white print
A card for a colleague who is leaving. Outside {Who will fix the printer now?} Inside [All the best from the second floor]. Funny, colourful, no clip art
Could we get a banner for the website? {Free shipping this weekend}. [Code: WEEKEND]. 1200 x 300, ‹the left half stays empty for a product photo›
Price tags for the {craft market}: [Mug 18], [Bowl 24], [Plate 21], [Tiny vase 9]. All in one sheet, cream, typewriter-like letters
A leaflet for patients: {After your operation}. [Rest for two days], [drink a lot], [no sport for two weeks], [call us if you have a fever: 030 555 0117]. Calm, easy to read, light blue
Save our park! Poster for the demo: {This tree stays}. [Saturday 11 am, town hall]. [Bring drums]. Green, loud
One page for the fridge: {Babysitter's rules}. [Bed at 8], [one story, not five], [no sugar after 6], [Mum 07700 900 700]. Funny but readable
Book cover for my first novel, "{The Salt Road}" by [Ana Petrov]. Sea, grey-blue, mysterious, serif.
YouTube thumbnail: {I lived without a phone}, [30 days]. Shocked but not clickbait, red and black
My startup is named {Pocket Garden}. Landing banner, [Grow herbs on any windowsill], [from €29]. Fresh green, modern, sans serif.
Sale poster for the window, 70x100 cm. {Everything must go}, [50 to 70% off], [last day 28 February]. Red, huge numbers, no photos. We've been here for 31 years so a bit of heart would be good.
We have two kittens to give away. {Two kittens looking for a sofa}. [8 weeks old, vaccinated]. [Only together]. [Call Ruth, 01632 960 455]. Sweet, pastel
Wine list for the {Cellar Door}: [Riesling 2023, dry 6.50], [Pinot Noir 2021 8], [Rosé of the house 5.50], [Tap water free]. Dark, elegant, prices without currency
E-mail header for our charity, 600 x 200. {Warm Coats for Everyone}. [Drop off until 15 December]. Our green.
PARTY
| {Leyla turns 30}
| [Saturday 17 July, from 8]
| [Rooftop, Skalitzer Str. 99]
| [No presents, bring ice]
| that's for a whatsapp invite, portrait. disco look!!
Poster, A3, for the {Model Railway Exhibition}
| [15 & 16 November, 10:00–17:00]
| [Town Hall, Market Street]
| [20 layouts, second-hand stall, café]
| [Adults £6, under 16s free]
| ‹Train silhouette along the bottom›, retro colours
Subject: poster
| Hi Sam, here's the text for the poster:
| {Neighbourhood Breakfast}
| [Sunday 6 June from 10]
| [We bring tables, you bring jam]
| [Rain date: 13 June]
| Can you do it in A2 and A4? Best, Ingrid
Deck for our investors, 16:9, dark:
| 1. {Tidal} – [power from harbours]
| 2. [Every harbour wastes 40 GWh a year]
| 3. [Our turbine fits under a pier]
| 4. [Pilot in Bergen since 2025]
| 5. [€3m for the next two harbours]
| one accent colour, #00C2A8. no stock photos
Event flyer
| {Seed Swap}
| [Saturday 7 March, 2–4 pm]
| [Allotment Society, Gate B]
| [Bring labelled envelopes]
| [Free, biscuits appreciated]
| Spring colours. Last year's was far too wordy.
Instagram post series, 4 pieces, for a dentist:
| - {Brush before breakfast}
| - [Floss. We can tell.]
| - [Sugar hides in ketchup]
| - [See you in six months]
| Mint, friendly, no teeth with faces
Cinema ad 12 seconds:
| – {Forgot the popcorn?}
| – [Kiosk Nord, 50 steps to the left]
| – [Open until the last film ends]
| no music, big yellow letters on black
Signs for the festival toilets, A4: {Queue here}, [Water refill], [No glass]. One per page. Bright pink, arrows would help
Place cards for a dinner: {Ruth}, [Omar], [Bea], [Linus], [Aunt Carol]. Cream card, black serif letters
A mug with {World's okayest boss}. Black on white
Tote bag for our bookshop, natural cotton: {Just one more chapter}. [page27.com] small underneath. Dark red print
We need a sign for the {bike cellar}. [Code 4711], [please close the door], [rust is not a colour]. Yellow
The school wants a poster against bullying. {Say something}. [Talk to Ms Hale, room 11, any break]. Serious, strong, age 12 to 16.
Video for our farm shop, 25 seconds, landscape: {Picked this morning}, [Sold by noon], [Brook Farm, A38 exit 12]. Calm music, a warm voice reading it.
I am hosting a {poetry slam}! Date: [Thursday 22 April]. Place: [Café Ginkgo]. Time: [8 pm]. Price: [pay what you can]. Poster A2, type only, pink on dark blue
Title: {Winter Swimming for Beginners}. Where: [Pier 3]. When: [Sundays 8 am]. Bring: [towel, hat, courage]. Format A3, icy colours
We want people to know about the {night bus}. [Line N7, every 30 minutes, Friday and Saturday]. [Last stop: Harbour]. Poster for bus stops, dark with yellow
brochure cover for {Northern Lights Tours}, [winter 2026/27]. deep blue and green, elegant
Business cards, both sides. Front just the name: {Studio Halm}. Back: [Lotte Halm, Architect], [lotte@studiohalm.de], [+49 170 555 0199]. Concrete grey, very minimal
I need an invitation for a kids party in pirate style. {Ahoy, Jonah turns 7!} [Saturday 3 to 6 pm], [11 Oak Drive], [dress up if you dare]. 
Would you make an infographic about {sleep}? [8 hours for adults], [10 for children], [no screens in the last hour], [16 to 18 °C in the bedroom]. Night blue
Billboard 4 x 3 m: {Turn around, you missed the best pancakes}. [Exit 14]. Yellow, letters as big as possible
Postcard for our holiday flat: {Greetings from nowhere in particular}. Back: [Casa Lenta, casalenta.pt]. Retro travel poster look
Our office moves. Announcement for clients, square and as a banner: {New address, same people}. [From 1 February: Speicherstraße 9, 20457 Hamburg]. Corporate but warm, dark green.
Poster for a {charity football match}: [Teachers vs. Parents], [Friday 3 pm], [school pitch], [£2, all for the new playground]. Sporty. green.
We are looking for a flatmate. {Fourth flatmate wanted}! [18 m², €480, from March]. [We have a cat and too many plants]. [wg.ahoi@posteo.de]. Something people notice on a crowded noticeboard
Short video explaining our app, 45 seconds with voice-over: {Splitly}. [You pay for dinner]. [Everyone forgets]. [Splitly doesn't]. [Free on iOS and Android]. Bright, simple shapes
The quiz is on again! {Pub Quiz}, [Wednesdays 8 pm], [teams of up to six], [first prize: a ham]. A3, orange, serif. It hangs in the loo so keep it readable from a distance
Certificate template A4 landscape. {Employee of the Month}. [Awarded to ________], [for outstanding coffee]. Light-hearted, blue
app icon for {Driftnote}, a notes app. one letter, teal
Can I have a menu for our wedding? [Starter: cold pea soup], [Main: trout or risotto], [Dessert: lemon tart]. {Sophie & Karim}. Same look as the invitation (sand, thin serif).
We're launching a podcast about maps. {Off the Edge}. Cover, 3000 x 3000, must be readable as a thumbnail. Ochre and dark blue. [Hosted by Lin Tao]
Poster against food waste for a canteen: {Take less, come back twice}. green and white, A3 landscape. No pictures of rubbish please.
hi can you help me with a sign for our lemonade stand. {Lemonade 50 cents}, [Refill 25], [Hugs free]. my kids are 6 and 8 so please something they like
Hallo, wir bräuchten ein Plakat für unsere [Theater-AG]. „{Die Physiker}“ am [12. und 13. Mai, 19 Uhr], [Aula]. [Eintritt 5 €, Schüler 2 €]. Schwarz und Giftgrün, gerne etwas schräg.
Flyer für unseren {Hofladen}: [Eier, Kartoffeln, Honig], [täglich 8 bis 19 Uhr], [Selbstbedienung, bitte passend zahlen], [Familie Brink, Feldweg 2]. Natürlich, grün-braun
Bitte macht ein Plakat in A1: {Wir bleiben laut}. [Demo am Samstag, 14 Uhr, Hauptbahnhof]. Nur Schrift, Pink auf Schwarz
ich brauch eine einladung für meinen 18. {Lenas 18ter}, [Sa 21.8. ab 20 uhr], [grillhütte am see], [getränke sind da, schlafsack mitbringen]. nicht so kindisch pls, eher schwarz gold
Einladungskarte Konfirmation: {Konfirmation von Lotta}, [Sonntag, 2. Mai, 10 Uhr], [Kreuzkirche], [anschließend Essen im Gasthaus Krone]. [Um Antwort wird bis 1. April gebeten]. Weiß und hellgrün, schlicht
Speisekarte fürs {Bistro Anker}:
| [Suppen]
| [Fischsuppe 9,50]
| [Tomatensuppe 6,50]
| [Hauptspeisen]
| [Scholle mit Speck 18,90]
| [Labskaus 14,50]
| [Alle Preise in Euro]
| maritim, dunkelblau, keine Fotos
Tshirt für den Abschlussjahrgang, vorne {13 Jahre Haft}, hinten [Abi 2027, Gymnasium Süd]. Schrift weiß auf Dunkelrot.
Ein Poster zum Thema {Mülltrennung} für unser Wohnheim. [Gelb: Plastik], [Blau: Papier], [Braun: Bio], [Schwarz: der Rest]. Bitte sehr einfach, auch ohne Deutschkenntnisse zu verstehen
Plakat: {Chorprobe fällt aus}. [Nächster Termin: 14. Januar]. Reicht ganz schlicht in A4.
Danke-Karte für die Trauzeugin. Vorne {Ohne dich wären wir noch verlobt}. Innen [Deine Katja und dein Tim]. Mint und Gold, bisschen verspielt
Bitte einen Aushang: {Yoga im Park}. [Juni bis August, dienstags 18.30 Uhr]. [Treffpunkt große Wiese]. [Bei Regen im Gemeindesaal]. [Kosten: 5 € auf die Matte]. Helle Farben, A3
Wir vermieten unser Ferienhaus, dafür eine Postkarte. {Nichts los hier. Herrlich.} Hinten: [Haus Windstill, Fischerweg 3, Wieck], [hauswindstill.de]. Graublau, viel Himmel
Wir machen einen {Kindertrödel}. [Samstag 24. April], [10 bis 13 Uhr], [Turnhalle Ost], [Tisch 8 €, Kuchenspende erwünscht]. Plakat A3 bitte und das Gleiche als Handzettel. Bunt!
Ein Gutschein über einen {Töpferkurs}, [drei Abende, Material inklusive], [gültig bis Dezember 2027], [Werkstatt Lehm & Liebe]. Terrakotta
Etiketten für Marmelade: {Zwetschge mit Zimt}, [gekocht von Oma Hilde], [Herbst 2026]. rund, kariert wenn möglich
Hochzeitszeitung Titelblatt, A4: {Endlich!} [Nora & Elias], [Sonderausgabe vom 12. Juni 2027]. Soll aussehen wie eine alte Zeitung.
Stellenanzeige als Plakat: {Bäcker gesucht (m/w/d)}. [Vollzeit, kein Sonntagsdienst]. [3.100 € Einstiegsgehalt]. [Bäckerei Hansen, bewerbung@hansen-brot.de]. Bodenständig, warm
hey, insta post: {wir haben jetzt auch vegane croissants}. [jeden tag ab 7]. [café mina]. rosa und rot
Taufeinladung für {Mathilda}, [9. Mai 2027, 11 Uhr], [Dorfkirche Rieth], [danach Kaffee im Pfarrgarten]. Wiesenblumen, zart, keine Engel.
Wir feiern {25 Jahre Sportverein Wacker}. [Samstag, 3. Juli, ab 13 Uhr]. [Turnier, Tombola, Tanz]. [Sportplatz am Wald]. Vereinsfarben blau-weiß. Plakat A2, bitte ohne Wappen, das klebt der Drucker ein
App-Screenshots für {Parkplatzfuchs}: [Findet freie Plätze in deiner Straße], [Sagt Bescheid, bevor die Parkuhr abläuft], [Ohne Anmeldung]. Orange, 3 Stück
Mach mir mal einen lustigen Aufkleber für mein Lastenrad, {Ich bremse auch für Autos}. knallgelb
Urlaubsvertretung gesucht! Nein, Spaß: ich brauch einen Abwesenheits-Post. {Wir machen Pause}, [vom 2. bis 16. August], [Blumen Jansen]. gelb, fröhlich
Broschüre, Titel {Gesund alt werden}, [ein Ratgeber der Stadt Minden]. Große Schrift, ruhig, seriös
Programmheft A5 {Sommerkonzert}
|
| [J. S. Bach: Air]
| [A. Dvořák: Slawischer Tanz Nr. 8]
| [Pause]
| [Filmmusik-Medley]
|
| [Leitung: Ute Sander]
| bitte edel, cremefarben
Grillabend
| {Hausfest Nr. 14}
| [Freitag ab 18 Uhr im Hof]
| [Wir stellen Kohle, ihr bringt Würstchen]
| [Lärm bis 23 Uhr versprochen]
| als Aushang, A4, locker
Wochenplan Kita
| [Mo Wald]
| [Di Turnen]
| [Mi Musik mit Herrn Opitz]
| [Do Spielzeugtag]
| [Fr gemeinsames Frühstück]
| Bilder wären toll, weil die Kinder nicht lesen können. {Die Frösche}
Liebes Team,
| könnt ihr bis Donnerstag ein Plakat machen? Text:
| {Erste-Hilfe-Kurs}
| [Samstag 20. Februar, 9–16 Uhr]
| [DRK-Haus, Saal 2]
| [45 €, für Mitglieder kostenlos]
| Danke und viele Grüße
| Petra Lohse
Film 15 Sek hochkant für eine Schreinerei:
| - {Aus diesem Baum}
| - [wird dein Tisch]
| - [Schreinerei Vogl, Tölz]
| Mit Sägegeräusch, holzfarben
Tafel vor dem Café: {Heute: Sonne und Rhabarberkuchen}. ‹Kreidelook›, hochkant
Die Pfadfinder brauchen ein Lagerplakat. {Sommerlager 2027}, [24. Juli bis 5. August], [Burg Ludwigstein], [190 € inklusive Fahrt], [Anmeldung bis Ostern]. Abenteuerlich, Feuer- und Waldfarben.
Ein paar Folien für den Elternabend der 4a bitte. {Übergang auf die weiterführende Schule}, [Termine], [Empfehlung], [Tage der offenen Tür], [Fragen]. Große Schrift
Menükarte zur goldenen Hochzeit {Gisela & Horst}: [Hochzeitssuppe], [Rinderfilet mit Kartoffelgratin], [Eisbombe]. Creme und Gold, klassisch
Suche Nachmieter, Zettel zum Abreißen: {2-Zimmer-Wohnung, 54 m²}, [690 € warm], [ab 1. Juni], [Tel. 0152 555 0190]. Schwarz-weiß reicht
Wir brauchen Werbung für unseren [Gospelchor]: {Neue Stimmen gesucht}, [donnerstags 19.30 Uhr], [Gemeindehaus St. Petri], [Noten lesen nicht nötig]. Lebendig, Lila
Namensschild für die Konferenz, 90x55: {Dr. Aylin Demir}, [Universität Bremen]. Sachlich
Spendenaufruf als Plakat und Post: {Ein Dach für die alte Mühle}. [Jeder Euro wird ein Ziegel]. [IBAN DE00 1234 5678 9012 3456 78]. [Förderverein Mühle Ost]. Ziegelrot
Kurzfilm 20s, quadratisch: {Drei Gründe für Leinen}. [Kühlt im Sommer]. [Wärmt im Winter]. [Knittert mit Würde]. [flachswerk.de]. beige, langsam, leise Musik
Schnell noch ein Post: {Parkplatz heute gesperrt}, [bitte hinten rein]. Groß und rot, kein Schnickschnack
Poster A3 [Ausstellung] „{Nur Wolken}“. [Malerei von Greta Ohm]. [Vernissage Freitag, 19 Uhr]. [Kunstverein, Alte Post]. Weiß, ein bisschen Hellblau, sehr reduziert
Wir haben ein Escape-Spiel für zu Hause gemacht. Verpackung vorne: {Das vergessene Labor}. [Für 2 bis 5 Spieler, ab 12 Jahren], [60 Minuten]. Düster, Neongrün
Mein Freund wird 30 und ist Imker. Karte: {Summ, summ, 30}. Innen: [Bleib, wie du bist. Deine Jule]. Honigfarben
Kampagne „{Kauf im Kiez}“: Plakat, Story, Banner. [40 Läden, ein Gutschein], [ab 1. Advent], [kaufimkiez.de]. Mutig, Rot und Creme
Lesezeichen für die Schulbücherei: {Psst, ich lese}. Rückseite: [Mo, Mi, Fr in der zweiten Pause]. Grün, ‹mit Eule wenn's geht›
Sitzplan für die Hochzeit, A1:
| Tisch 1
| [Oma Ilse, Opa Karl, Tante Bine]
| Tisch 2
| [Jens, Mareike, Ole, Fritz]
| Tisch 3
| [Die Kollegen]
| {Schön, dass ihr da seid}
| Eukalyptus-Grün, elegant
Werbespot Radio geht ja nicht, also Video: {Heizung kalt?} [Wir kommen auch sonntags], [Sanitär Böhm 0800 555 0100]. 10 Sekunden, rot-blau
Facebook-Banner für die Band {Kellerkinder}, [neues Album am 3. Oktober]. Dreckig, schwarz-orange
Poster for the {open day} at our sailing school. [Sunday 2 May, 11 to 4], [Pier 6]. [Free trial sails every half hour]. Blue and white, fresh
i need a flyer for my {dog grooming}, [wash and cut from £30], [nails £8], [mobile, i come to you], [jess 07700 900 361], pink but not too girly
We are the residents' association of Elm Court and we have to remind people about the bins. A4 notice: {Bins go out on Thursday night}. [Not on Friday morning]. [Not on Wednesday]. Friendly but clear
Create an instagram post for World Book Day: {Read something that scares you}. [15% off all crime novels today]. [Marlowe Books]. Dark, moody, one lamp
Could I get a really simple business card? {Noah Friis}, [carpenter], [+45 5555 0182]. That's all. White, black letters.
Hey team, can someone do a slide deck for Thursday, topic {customer complaints in March}, [what people complain about], [what it costs us], [three things to fix first]? 5 slides, nothing fancy, dark blue.
Thank-you postcard for donors. Picture side: {Look what you built}. Back: [Thanks to 412 people the well in Karu is running], [Water for Karu e.V.] Use warm earth tones
I'd like to advertise piano lessons. {It's never too late for Chopin}. [Lessons for adults], [first one free], [Mira Olsen, 07700 900 244]. Elegant, cream, a drawing of keys would be nice
make a tiktok for our thrift shop 15 sec {new drop friday} [one of one pieces] [from 5 euro] [doors 12h] y2k vibes
We're having a {clothes swap} at the library. People can [bring up to 5 items]. It's on [3 April at 2 pm]. Can you do a poster in pastel colours?
Please design the cover of our annual report: {Still Here}, [Annual Report 2026], [Harbour Housing Trust]. A4, navy, lots of air, serif.
I teach German. Flyer: {Deutsch ohne Angst}. [Small groups], [Tuesday and Thursday evenings], [€95 a month], [starts 5 October]. Yellow, friendly, no flags
Our daughter is born! Card please. {Hannah Marie}, [3 January 2027], [51 cm, 3,400 g], [Tired and happy: Lisa & Jonas]. Soft yellow, no pink, no storks
You know those vintage travel posters? I want one for {Lake Orta}. No other text. Portrait, 50x70 cm, muted greens
Please make a simple sign that says {Back in 10 minutes}. For the shop door.
Event banner for Facebook: {Night Market}, [1 May, 6 pm to midnight], [Old Tram Depot], [50 stalls]. Neon on dark, the last one had far too many fonts
We need stickers for jam jars. {Apricot & Thyme}. [Made by Lou, August 2026]. 5 cm round. Orange and white
I want a photo book cover for our trip. {Iceland}, [June 2026]. Simple, white letters, one big picture
flyer for babysitting, im 16: {Babysitter with first aid course}. [evenings and weekends], [8 euro per hour], [Mila 0157 555 0183]. cute but serious enough for parents
The community garden is looking for volunteers. {Got soil under your nails?} [Come on Wednesdays at 5]. [No experience needed, tea provided]. Poster A3, green and brown
One A4 page explaining our wifi to guests: {Wi-Fi: BlueDoor}, [Password: sourdough22], [Please don't download films]. Minimal, framed
Design me something for the fridge at work. {This milk belongs to Carl}. [Carl counts]. Post-it yellow, funny
We're a hospital, so please keep it sober: poster about {hand hygiene}, [Before patients], [After patients], [After gloves], [30 seconds]. Blue and white, A3
Promo for a film screening: {The Last Lighthouse Keeper}, [documentary, 84 min], [Q&A with the director], [Thursday 7 pm, Cinema Rex]. Dark sea colours, no stock images
Save-the-date, portrait, for {Mia's graduation}: [11 July 2027], [dinner at Nonna's], [details soon]. Gold and black but not tacky
Bookmarks for a reading campaign, front {One more page}, back [Summer Reading Club], [join at your library]. Turquoise
We want to thank our customers for 10,000 orders! Instagram story. {10,000 parcels later}, [thank you]. Confetti colours, quick
A tombola poster. {Win a goat}. [Tickets €2], [draw on Sunday at 5 pm], [all proceeds to the village pool]. [You may also choose a cheese]. Funny, farm colours
Could you do a one-pager for estate agents: {Warehouse to rent}, [640 m²], [ramp, gate 4 m high], [from 1 August], [€3,900 a month], [contact: logistik@hafenost.de]. Sober, grey and yellow
Good morning! We need a {menu of the day}: [Lentil soup 5.50], [Spinach lasagne 9.80], [Apple pie 4.20]. Same style every day, A5, prices must line up.
hi, poster for a missing parrot. {Missing parrot}, [green with a yellow head], [answers to Kiwi], [swears in Spanish], [please call 07700 900 587]. big text
I'm running for class president. Poster! {Vote Zoe}. [Longer breaks], [cleaner toilets], [no empty promises (except this one)]. Purple
Make a voucher for a friend: {One dinner, cooked by me}. [No expiry], [No complaints]. Funny, red
Please make an Instagram post about our new opening hours. {New hours}: [Mon to Thu 8–18], [Fri 8–20], [Sat 9–14]. Brown and cream, it should match the menu
Poster for a {language exchange}. [English, Spanish, Arabic, Polish], [Thursdays 7 pm], [Bar Orbit], [first drink free for beginners]. Colourful, modern, no flags please
Flyer about ticks for hikers. {Check for ticks}. [Long trousers], [bright socks], [look behind your knees], [see a doctor if the spot grows]. Clear, forest green. Not scary.
a poster for our wedding welcome table, 50x70, {Welcome to our wedding}, [Clara & Finn], [8 August 2027]. eucalyptus green, thin letters, white ground
Create a presentation for grandparents about {video calls}: [Charge the tablet], [Press the green button], [Hold it in front of your face], [Wave]. Large letters, calm colours, 5 slides
hello I need an invitation for a baby shower for my colleague {Baby shower for Ines}, [Saturday 15 May 3 pm], [Café Luz], [bring a book instead of a card]. mint and white, no bottles no storks
Our rowing club turns 100! {100 years in the same boat}. [Party on 19 June from 2 pm], [Boathouse, River Lane]. [Everybody welcome]. Poster A2, navy and white, with oars if possible
Do you do certificates? For the winner of our chilli contest. {Master of Fire}, [awarded to Tomas Berg], [14 February 2027], [Chilli Club Ostersund]. Red, dramatic
Business card for a translator. {Katarzyna Zielinska}, [Polish – English – German], [katarzyna@threelanguages.eu], [threelanguages.eu]. Modern, one colour, the z's are important so get the spelling right
Poster for an anti-noise campaign in our house: {The drill sleeps from 8 pm}. Only this line, big. Red.
need a story for my nail salon {2 spots left this week} [thu 3pm] [sat 11am] [dm to book]. glossy pink
Can you make our pitch a bit less ugly? Start from zero: {Groundwork}, [we test soil by drone], [Farmers lose 20% to bad soil], [One flight, one map], [Pilot farms: 14], [Raising €800k]. 16:9, earthy but modern, 6 slides
Poster A3, black and white, for a flea market. {Flea market}, [Sunday 8–14], [car park of the old brewery], [stalls €10], [no registration]. 
Flyer for a school reunion run by my mum, she insists on Comic Sans (please ignore that). {Class of '87 meets again}, [Saturday 4 September], [Gasthof Lamm]. Retro 80s colours
I'm Dana and I do {reflexology}. Flyer A6: [60 minutes €55], [Tuesday to Friday], [Salzweg 4], [0176 555 0161]. Natural colours, quiet, ‹space for a stamp on the back›
Poster for the {repair café} on [the last Saturday of the month]. [We fix almost anything but hearts]. [Town Library, 2 to 5]. Orange and grey, handmade
Plakat für den {Tanzkurs}. [Discofox für Anfänger], [8 Abende, 79 € pro Person], [Start 14. Januar], [Tanzschule Rössler]. Retro, Rot und Gold
Meine Mutter geht in Rente, ich brauche eine Karte. {Endlich Wochenende. Für immer.} Innen [Danke für 41 Jahre. Dein Team aus Zimmer 12]. Humorvoll, bunte Farben
Wir sind die Klasse 8c und verkaufen Waffeln. {Waffeln!} [1,50 €], [große Pause, vor der Mensa], [für unsere Klassenfahrt nach Wien]. A4, auffällig, gelb
Bitte ein Hinweisschild für die Sauna: {Bitte leise}. [Handtuch unterlegen, auch unter die Füße]. Holzfarben, ruhig
Kannst du einen Insta-Post machen, dass wir ab Montag Sommeröffnungszeiten haben? {Sommeröffnungszeiten}: [Mo–Do 7–20 Uhr], [Fr–So 8–22 Uhr]. [Eiscafé Venezia]. Türkis und Rosa
ein gutschein für meine freundin. {Frühstück im Bett}, [einlösbar an jedem sonntag], [krümel inklusive]. süß aber nicht kitschig
Die Bücherei sucht {Vorlesepaten}. [Einmal die Woche, eine halbe Stunde], [dienstags oder donnerstags], [Melden Sie sich bei Frau Arndt, 04321 555 17]. Plakat A4, freundlich, große Schrift für ältere Leute
Poster für die Küche: {Heute koch ich, morgen du}. 30x40 cm, schwarz auf Senfgelb
Unser Hund ist entlaufen. Plakat bitte schnell. {Hund entlaufen}, [Bruno, großer schwarzer Labrador], [hört auf Käse], [zuletzt gesehen am Kanal], [0160 555 0128]. Rot, groß
Flyer A6 für {Reiki-Behandlungen}, [60 Minuten 70 €], [Termine nach Absprache], [Sabine Kuhn, sabine@kuhn-reiki.de]. Lila, sanft, bitte kein Buddha
Wir bieten Führungen durch den Bunker an. {Unter der Stadt}. [Jeden Samstag um 11 und 14 Uhr], [12 €, ermäßigt 8 €], [Treffpunkt Bahnhofsvorplatz]. [Warm anziehen, unten sind es 9 Grad]. Plakat A2, Beton-Grau mit einem Signalgelb
mach mal ein tiktok 10 sek für unseren dönerladen {nach mitternacht wird er besser} [offen bis 5 uhr] [kottbusser damm 3]. laut, schnell, neon
Tagesordnung zum Aushängen. {Mieterversammlung}, [Dienstag, 9. März, 19 Uhr], [Waschküche]. [1. Heizkosten], [2. Fahrräder im Flur], [3. Grillen im Hof]. Sachlich, A4
Bitte ein Plakat für unseren {Lesekreis}, A4. [Wir lesen: Der Zauberberg. Ja, ganz], [jeden zweiten Montag, 20 Uhr], [Buchhandlung Ulrich]. Etwas altmodisch
Werbetafel Friseur: {Waschen, schneiden, schweigen}. [Ab 29 €]. [Ohne Termin]. Schwarz-weiß, nur Schrift
Präsentation für den Gemeinderat zum {Radweg nach Süderfeld}: [Heutiger Zustand], [Drei Varianten], [Kosten von 410.000 € bis 980.000 €], [Zeitplan], [Beschlussvorschlag]. Nüchtern, gut lesbar, 6 Folien
Hochzeitseinladung {Jule und Marten}, [Samstag, 19. Juni 2027, 15 Uhr], [Gut Immenhof]. [Bringt Tanzschuhe und Regenjacken mit]. Blau und Leinen, leicht und luftig, Handschrift wär toll
Wir brauchen Aufkleber für die Mülltonnen: {Keine heiße Asche}. Rot-Weiß, 15 x 10 cm, Warnschild-Look
Bandposter! {Die Fliesenleger}, [Punk aus Bottrop], [17.10. AZ Mülheim], [Einlass 19 Uhr], [5 bis 10 Euro]. So hässlich, dass es wieder schön ist, Gelb und Lila
Unsere App hilft beim Sparen von Strom. Store-Bilder, 4 Stück: [Sieh, was wirklich Strom frisst], [Vergleich dich mit letztem Monat], [Tipps ohne Zeigefinger], [Funktioniert mit jedem Zähler]. App-Name {Wattwurm}, Grün
Karte für Oma Trudi zum 90. Geburtstag, außen {Jung geblieben ist anstrengend}, innen [Alles Liebe von der ganzen Bande]. Blumen und Lila, sie mag keine Katzen
Kleinanzeige: {Suche Drummer}, [Jazz, Funk, pünktlich], [Proberaum vorhanden], [Mail an lars@funkloch.band]. Quadratisch, cool
Ankündigung {Baumfällarbeiten}. [Am 12. Februar zwischen 8 und 15 Uhr bitte nicht im Hof parken]. [Hausverwaltung Specht]. A4 sachlich
Infografik Wasser sparen: {Tropf, tropf, 20 Euro}. [Duschen statt baden], [Hahn zu beim Zähneputzen], [Regen für die Blumen]. Blau, kindgerecht
Türschild: {Bitte nicht stören, hier wird gedichtet}. Klein, 20x10 cm
Ein 30-Sekunden-Film für unseren Campingplatz: {Kein Netz. Endlich.} [120 Plätze unter Kiefern], [Brötchen um acht], [Camping Heidesee, ab 1. April]. Langsam, ruhige Gitarre, warme Farben
Wir verschenken zwei Hochbeete, Zettel für den Supermarkt: {Zwei Hochbeete zu verschenken}. [Nur für Selbstabholer], [mit Schnecken], [0151 555 0109]. 
Speisekarte {Imbiss Zum Anker}: [Currywurst 4,50], [Pommes rot-weiß 3,80], [Fischbrötchen 5], [Alsterwasser 3,50]. Maritim aber kein Kitsch, hochkant, man muss die Preise aus der Schlange lesen können
Hallo zusammen, wir wollen unser {Hoffest} bewerben. Es ist am [11. September ab 12 Uhr]. Es gibt [Hüpfburg, Kürbissuppe und Trecker fahren]. [Hof Petersen, Hauptstraße 1, Bargum]. Könnt ihr ein Plakat in A2 und einen Post machen? Herbstfarben wären schön.
Einladung zum Klassentreffen. {20 Jahre Abi}, [Samstag, 9. Oktober 2027, 18 Uhr], [Aula, danach Ratskeller]. [Anmeldung bis 1. September bei Tobi]. Nicht zu steif bitte.
Plakat fürs Wartezimmer: {Handy aus, Heft an}. Wir haben neue Zeitschriften, das soll mit Augenzwinkern sein.
Sponsorenmappe Deckblatt: {Werden Sie unser 12. Mann}, [TSV Altenau, Saison 2027/28]. Grün-weiß, sportlich, ordentlich
ich möchte einen flyer für {klavierunterricht}. [kinder und erwachsene]. [30 min 25 €]. [probestunde gratis]. [bei mir in der südstadt]. [ruth 0221 555 0177]. schwarz weiß, eine farbe darf sein
Menükarte für Silvester: {Ein letztes Mal 2026}. [Jakobsmuschel], [Rehrücken], [Champagnersorbet]. [98 € pro Person]. Schwarz und Gold, aber dezent
Wir eröffnen einen Unverpacktladen. Drei Posts: {Bring dein Glas mit}, [Nudeln, Nüsse, Neugier], [Eröffnung am 2. Mai um 10]. Beige-Grün, handgemacht
Plakat {Blutspende}. [Mittwoch 15.30 bis 20 Uhr], [Grundschule Lehen]. [Erstspender herzlich willkommen], [danach Brotzeit]. Rot, klar und ohne Nadeln
Für den Vortrag „{Schlafen Bäume?}“ von [Dr. Ines Holm] brauchen wir ein Plakat. [Do, 4. März, 19 Uhr, Naturkundemuseum]. [Eintritt 6 €]. Nachtgrün, geheimnisvoll
Unser Kater Momo wird 10 und kriegt ne Party (ja wirklich). Einladung: {Momo wird 10}. [Sonntag 15 Uhr bei uns]. [Geschenke bitte essbar]. Lustig, orange
Startseite-Banner 1600x500: {Kaffee, der nicht herumsteht}. [Geröstet am Tag der Bestellung]. Knopf: [Zum Kaffee]. Schwarzbraun, ‹Platz rechts für das Produktbild›
Trauerkarte. {In stiller Trauer}. [Wir vermissen dich, Heinz]. [Deine Skatrunde]. Grau, würdevoll
Nachhaltigkeitsbericht, Titel: {Was wir versprochen haben}. [Bericht 2026], [Brauerei Thielen]. A4, Grün und Weiß, serifenlose Schrift
Mach ein Quiz-Plakat fürs Pub: {Kneipenquiz}, [jeden letzten Mittwoch], [20 Uhr], [Teams bis 5 Leute], [der Letzte zahlt nichts, der Erste auch nicht]. Dunkelrot
Hier die Infos für den Kinoflyer: Film {Das Haus am Deich}, [Regie: Femke Visser], [ab 6. Mai im Kino], [FSK 12]. DIN lang, düster, Meer
Werbung für unsere Reinigung: {Fleck? Welcher Fleck?} [Hemd 2,90 €], [Anzug 14 €], [bis 10 Uhr gebracht, abends fertig]. Hellblau und weiß, Plakat fürs Schaufenster
Karte für die Hebamme. Vorne: {Du warst die Ruhe}. Innen: [Danke von Klara, Tim und der kleinen Ida]. Aquarell wenn möglich, Pastell
Wir suchen eine Unterkunft für unsere Au-pair, Aushang: {Zimmer gesucht}, [für eine ruhige Studentin aus Lyon], [ab September], [bis 450 €], [Familie Roth, 0711 555 0138]. nett und seriös
Design a poster for the {opening of our new library}
Flyer for the {summer sale} at [Harper's Shoes]
A logo poster for {Blue Kettle Tea}
Please create a poster for a {cooking class} with [chef Marco Rossi]
Poster for a lecture on {black holes} by [Dr. Amy Chen]
Make a sign saying {Mind your head}
A banner reading {Happy 40th, Steve}
poster with the words {Keep calm and bake}
A card for my mother
We need a poster for the {bird count} in [January]
Would you design a flyer for our {language school}?
A poster for {Café Morgenrot}, [Lindenstraße 5]
Poster for my {exhibition "Paper Birds"}
Invitation for the wedding of {Ana and Leo}
Invitation to the {wedding of Clara & Finn}
A birthday card for {my brother Tom}
Birthday card for my brother
Thank you card for my teacher
Christmas card from {the Miller family}
A t-shirt for our football team {FC Holm}
A t-shirt with {Eat. Sleep. Row.}
A slide deck about {our product roadmap}
Slides on {climate change} for [class 7]
Presentation about {the Roman Empire}, 8 slides
Video about {our new bikes}, 15 seconds
Reel for my {barber shop}
A price list for {Anna's hair salon}
Timetable for our {dance studio}
Poster for our school play, {A Midsummer Night's Dream}
A poster for the play {Antigone} at [the City Theatre]
Flyer for a concert by {The Moonlit Foxes} in [the Old Barn]
Story: {New haircuts, old prices}
Card: {Congratulations, Doctor!}
Ein Plakat zur {Ausstellung „Papiervögel“}
Einladung zur Hochzeit von {Ana und Leo}
Bitte ein Plakat für einen {Kochkurs} mit [Marco Rossi]
Ein Plakat zum Vortrag „{Schwarze Löcher}“ von [Dr. Amy Chen]
Ein Schild mit der Aufschrift {Vorsicht Stufe}
Ein Banner mit {Alles Gute zum 40., Steffen}
Plakat mit dem Text {Ruhe bewahren und backen}
Eine Karte für meine Mutter
Kannst du ein Plakat für unser {Weihnachtskonzert} in [der Marienkirche] machen?
Könnt ihr uns einen Flyer für die {Sprachschule} gestalten?
Geburtstagskarte für meinen Bruder
T-Shirt für unsere Fußballmannschaft {FC Holm}
Pitchdeck für {Lumen}, [eine Lampe, die mitgeht]
Video über {unsere neuen Räder}, 15 Sekunden
Story zum {Mittagsangebot}: [Suppe und Brot 5 €]
Visitenkarte für {Tom Becker, Klempner}
Kursplan für unser {Tanzstudio}
Plakat zum Film „{Der lange Weg}“
Plakat für das Theaterstück {Antigone} im [Stadttheater]
Flyer für ein Konzert von {Die Mondfüchse} in [der Alten Scheune]
A colourful flyer for our {kids' club}
A funny birthday card for my boss
Three Instagram posts about {our new flavours}: [mango], [pistachio], [black sesame]
Poster in landscape for the {chess tournament}
Schlichte Visitenkarte für {Sara Lind}
Elegante Speisekarte für die {Trattoria Nonna}
Ein dunkles Plakat für die {Gruselführung} am [31. Oktober]
Our band {Rust & Roses} needs a poster for the gig on [Friday] at [the Dive]
My café needs a new menu: [coffee 3], [cake 4], [soup 6]
Our club is looking for {new members}, make a poster
I'm having a {yard sale} this [Saturday], please make a sign
We are opening a {bookshop} in [Harbour Street] and want a flyer
We're getting married! {Ana & Leo}, [5 May 2027]. Please make the invitation.
I'm moving house and want to tell my friends: {New address}: [12 Pine Road, Leeds]
Ich ziehe um und will eine Karte verschicken: {Neue Adresse}: [Kiefernweg 12, Kassel]
We sell {homemade candles}, design a flyer
Wir verkaufen {selbst gemachte Kerzen}, mach einen Flyer
My daughter turns six, I want an invitation. {Emma is six!}
Meine Tochter wird sechs. {Emma wird 6!} Einladung bitte
Our {charity run} is on [10 October], can you do a poster?
Unser {Spendenlauf} ist am [10. Oktober], kannst du ein Plakat machen?
There's a {blood drive} at [the town hall] on [Tuesday], we need posters
Am [Dienstag] ist {Blutspende} im [Rathaus], wir brauchen Plakate
The {spring market} is coming up. A poster would be great. [2 April], [market square]
Der {Frühlingsmarkt} steht an. Ein Plakat wäre toll. [2. April], [Marktplatz]
Front: {Thank you} Back: [for everything]
Front {Hello}. Back [Goodbye].
Outside: {You did it!} Inside: [We're proud of you. Mum & Dad]
front {slow is fine} back [harbour runners]
Text on back says {SECURITY}, front empty
Vorne: {Danke} Hinten: [für alles]
Vorne {Hallo}, hinten [Tschüss]
Außen: {Geschafft!} Innen: [Wir sind stolz auf dich. Mama & Papa]
vorne {langsam ist gut} hinten [hafenläufer]
Auf der Vorderseite soll {Bester Papa} stehen, Rückseite leer
Nur hinten: {Crew}
Vorderseite: {Mira Sand, Fotografin}. Rückseite: [mira@sandfoto.de], [0171 555 0121]
Headline {Fresh fish}, below it [every Friday from 8]
Überschrift: {Wir haben wieder offen}
Überschrift {Frischer Fisch}, darunter [jeden Freitag ab 8]
The title is {Salt and Smoke} and underneath [a barbecue weekend]
Slogan: {Cleaner is closer}
Text: {Please ring twice}
Text: {Bitte zweimal klingeln}
Motto: {Gemeinsam statt allein}
Der Laden heißt {Knopf & Faden}
A button that says [Book now]
Knopf: [Jetzt bestellen]
Where: [Old Fire Station]. When: [Friday 8 pm]. What: {Comedy Night}
Who: [everyone]. What: {Neighbourhood lunch}
Name: {Oluwaseun Adeyemi}, award: [1st place]
Name: {Lena Vogt}, Beruf: [Goldschmiedin]
Company: {Brightwater Ltd}, [plumbing and heating]
Details: [Sunday 10 to 12], [bring a cup]
Contact: [anna@fern.org]
Tel. [0221 555 0131]
Our address: [8 Quay Street]
The address is [8 Quay Street]
Adresse: [Kaistraße 8]
Price: [£5]
It costs [£5]
Eintritt: [5 €]
Los geht es um [19 Uhr]
[Doors at 7, show at 8]
[Einlass 19 Uhr, Beginn 20 Uhr]
First {It rains}, then [It pours], last [Buy an umbrella]
Zuerst {Es regnet}, dann [Es schüttet], am Ende [Kauf einen Schirm]
Scene 1: {A cup}. Scene 2: [A spoon]. Scene 3: [Coffee at last]
Slide 1: {Who we are}, slide 2: [What we do], slide 3: [What it costs]
Erster Post: {Neue Saison}. Zweiter: [Neue Karte]. Dritter: [Neue Köchin]
Texte: {Merken}, [Teilen], [Vergessen]
Flyer for our {ski course}. [Children from 5 years], [group lessons], [skis included], [€140 for four days]. Ice blue
A notice for the climbing hall: {Closed shoes only}. [Chalk stays in the bag], [shout before you let go]. Red and grey
Poster for the dentist's waiting room. {Two minutes, twice a day}. [Small circles], [soft brush], [no pressure]. Mint green, friendly
Make a post about gardening in March: {What to do now}. [Cut the roses], [sow tomatoes indoors], [oil your tools]. Earthy colours
Hiking club poster. {Up before sunrise}. [12 km, 800 metres up], [strong shoes], [packed breakfast], [meet at the chapel at 4.30]. Orange sky colours, bold
A4 page for our holiday guests: {House rules}. [Quiet after ten], [shoes off], [feed nobody's cat]. Light, a bit of humour
Fire safety poster for the school: {If you hear the bell}. [Leave everything], [walk, don't run], [meet at the oak tree]. Red, very clear
Cycling safety post. {Be seen}. [Bright jacket], [working lights], [eye contact]. Neon yellow on dark grey, big type
Poster: {Cold water rules}. [Never alone], [warm clothes ready], [out before you're cold]. Ice colours, serious
Yoga studio flyer: {Breathe}. [Small classes], [warm room], [strong tea afterwards]. Sand and white, minimal
Sign in the studio: {Quiet please, we're recording}. Red
Flyer for a nanny agency. {Warm hands, clear rules}. [Trained nannies], [by the hour or by the month]. Pastel, serious
Poster for a light festival: {Bright Nights}. [Dark streets, glowing houses], [18 to 21 November], [old town]. Black and neon
Poster for {The Blue Room}, [a play in one act], [5 to 9 April], [Studio Theatre]. Black, white letters
Flyer for {Colour & Form}, [an art course for adults], [Tuesdays 7 pm], [Room 3]. Playful
Poster for an exhibition of type, {Bold Italic}. [Letters from 1920 to today], [free entry], [Design Museum]. Type only, huge letters, red on white
Our magazine {Simple Things} has a new issue. Post please. [Issue 12: Bread]. Cream, serif
music school flyer {learn the drums} [first lesson free] [your neighbours will love it]. loud colours, fun
Film club: {Silent Movie Night}, [with live music], [Friday 8 pm], [Room 12]. Black and white, old cinema look
Music quiz poster {Name that tune}. [Prizes, snacks, arguments], [Tuesday 8 pm]. colourful
Short film for a candle shop: {Light one}, [Turn off the phone], [Breathe out]. 12 seconds, slow, piano
Video for our opticians {Clearly better}: [free eye test], [new frames every month]. 15 sec, sharp and clean
Film for a mattress shop. {Sleep in}. [100 nights to try], [free delivery]. soft music, slow, 20 seconds
Instagram reel {Before and after}: [A tired sofa], [four metres of green velvet], [Done]. Upholstery by Jan. Warm, 15 seconds
Our sales figures as slides: {Strong spring, weak summer}, [April: 1,200 orders], [May: 1,340], [June: 890], [Plan for autumn]. Sober, blue
Deck "{Small Kitchens, Big Ideas}" for the furniture fair. [Fold it], [Hang it], [Hide it]. Light wood tones, large pictures
Investor update: {Quarter 3 in five minutes}, [Cash: €410k], [Customers: 212], [Lost: 9], [Hires: 2], [Ask: introductions to hospitals]. No fancy stuff, our green #2E7D4F
App screenshots, dark: [Sleep better], [Soft sounds], [Smart alarm], [No account needed]. App name {Hush}
Store listing for a bird app. [What's singing?] [Works offline], [600 species], [Made by birders]. Green, 3 screens
Play store pictures for my game {Tiny Tower Tumble}. [Stack it], [Drop it], [Laugh]. Bright and silly
Hoodie for the rowing team, back: {Wet since 1998}. Front: [Boathouse 7]. Navy, white
Cap with {Captain Nobody}. Blue
Candle label, round: {Old Books}. [Paper, dust, vanilla], [40 hours]. Cream, typewriter letters
Soap label {Salt & Seaweed} [handmade] [100 g]. Blue grey
Jam label {Plum & Rum}, [not for breakfast]. purple
Invitation for my retirement. {Free at last}. [Friday 30 April, 5 pm], [canteen], [cake first, speeches never]. Colourful, warm
Housewarming invite: {We have a door now}. [Ring at Sato/Miller], [Saturday from 7]. Simple, yellow
Pyjama party invite: {Sleep? No.} [Friday 6 pm until Saturday 10 am], [bring a pillow]. Purple, stars
Invite for a garden concert. {Strings under the apple tree}. [Sunday 4 pm], [bring cushions], [free, donations for the roof]. Fresh green, light
Christmas party invite: {Ugly jumpers welcome}. [18 December], [7 pm, Studio 2]. Red and green, silly
Graduation card: front {Nailed it}, inside [So proud. Love, Grandma]. Gold, serif
Get well card: {Your plants miss you}. Inside: [So do we. The office]. Fresh green
Card for a new home. {Bread, salt and good neighbours}. Inside [Welcome from number 12]. Warm
Valentine's card: {You're my favourite notification}. No hearts!! red is ok
Apology card {Sorry about the fence}. funny, small dog on it maybe
Thank-you card for the nurses: {Superheroes wear clogs}. [Ward 4 says thank you]. bright
Business card for a locksmith: {Locked out?} [Call Viktor, day and night], [0800 555 0122]. Yellow, big number
Business card, {Dr. Mila Haas}, [Paediatrician], [Mon to Thu 8–12], [Ringweg 3, 8001 Zurich]. White and soft orange
Business card for a dj {DJ Butterbrot} [weddings, clubs, kitchens] [booking@butterbrot.fm]. neon
Price list for a tailor, A4: {Alterations}. [Shorten trousers 12], [new zip 15], [take in a dress from 25], [express +50%]. Clean, grey
Price list for the {car wash}: [Quick 9], [Shine 14], [Inside and out 29]. Blue, easy to read from the car
Ice cream menu: [One scoop 1.80], [two scoops 3.40], [sprinkles 0.30], [bring your own bowl -10%]. {Gelateria Piccola}. Pastel
Cocktail menu for the wedding: {Sip, sip, hooray}. [Aperol Spritz], [Basil Smash], [Virgin Mojito]. Orange, light
Breakfast menu, {Until noon}: [Eggs any way 8], [Porridge 6.5], [Bread, butter, jam 5]. Bright yellow
Festival timetable, A3: {Sunday}. [14:00 The Lemons], [15:30 Aunt May], [17:00 Paper Moon], [19:00 Headliner to be announced]. Pink and blue, bold
Bus notice: {Line 4 is diverted}. [From 3 to 17 May], [No stop at Market Square], [Use Station Road]. Yellow, official
Notice in the gym: {Wipe it after you use it}. [Towels are at the desk]. Black and yellow, strong
Neighbourhood notice {Party on Saturday} [it may get loud until midnight] [come over if you can't sleep] [flat 14]. friendly
Notice for the lift: {Out of order}. [Repair on Thursday], [sorry, 4th floor]. Clear
Shop sign: {Back at 2}. [Lunch is sacred]. Hand-drawn feel
Plakat fürs Zahnarztwartezimmer. {Zwei Minuten, zweimal am Tag}. [Kleine Kreise], [weiche Bürste], [kein Druck]. Mintgrün, freundlich
Infografik {In fünf Schritten zum ruhigen Morgen}: [früher aufstehen], [kein Handy], [Wasser trinken], [dehnen], [langsam essen]. Zart und leise
Plakat für den Wertstoffhof: {Hier wird sortiert}. [Großes links, Kleines rechts]. [Handschuhe tragen]. Einfache Formen, gelb-schwarz
Hausordnung für Feriengäste: {Ankommen und bleiben}. [Ruhe ab zehn], [Schuhe aus], [Katze nicht füttern]. Hell, mit etwas Humor
Feueralarm-Plakat: {Wenn es klingelt}. [Alles liegen lassen], [gehen, nicht rennen], [Sammelplatz an der Eiche]. Rot, sehr deutlich
Verkehrssicherheit, Post: {Werd gesehen}. [Helle Jacke], [Licht an], [Blickkontakt]. Neongelb auf Dunkelgrau, große Schrift
Flyer fürs Yogastudio: {Atmen}. [Kleine Gruppen], [warmer Raum], [starker Tee danach]. Sand und Weiß, minimalistisch
Plakat Kaffeebar: {Langsame Morgen}. [Große Tassen], [leise Musik], [keine Laptops vor zehn]. Warme Brauntöne, gemütlich
Lichterfest: {Helle Nächte}. [Dunkle Gassen, leuchtende Häuser], [18. bis 21. November], [Altstadt]. Schwarz und Neon
Wir streichen Häuser. {Frische Farbe für müde Wände}. [Kostenloses Angebot], [saubere Arbeit], [Malerbetrieb Kessler 0171 555 0188]. Blau-gelb, kein Clipart
Druckerei: {Wir drucken groß}. [A0 in einer Stunde], [Banner, Fahnen, Aufkleber]. Cyan, Magenta, Gelb
Rahmenladen: {Gute Rahmen machen schlechte Bilder besser}. [15 % im Mai], [Glas & Kante, Hauptstraße 4]. Gold und Grau
Fotografin, Karte: {Lea Brandt}, [Fotos von Leuten, die Fotos hassen], [lea@brandt.photo]. Schwarz-weiß, minimal
Musikschule: {Schlagzeug lernen}. [Erste Stunde gratis], [deine Nachbarn freuen sich]. laut und bunt
Klangabend-Plakat. {Hinlegen und zuhören}. [Gongs, Schalen, Stille], [Donnerstag 19 Uhr], [Decke mitbringen]. Nachtblau, ruhig
Filmclub {Stummfilmabend}, [mit Livemusik], [Freitag 20 Uhr], [Raum 12]. Schwarz-weiß, altes Kino
Kurzfilm Kerzenladen: {Zünd eine an}, [Handy aus], [Ausatmen]. 12 Sekunden, langsam, Klavier
Teaser für ein Spiel: {Lauf}, [Versteck dich], [Schau nicht zurück], [Ab 13. Oktober]. Düster, schnelle Schnitte, 10 Sekunden
Video für Optiker Blick, {Klar besser}: [Sehtest gratis], [jeden Monat neue Fassungen]. 15 Sek, scharf und sauber
Reel {Vorher, nachher}: [Ein müdes Sofa], [vier Meter grüner Samt], [Fertig]. Polsterei Jan. Warm, 15 Sekunden
5 Folien {Fahrrad reparieren}: [Plattfuß], [lose Kette], [schlechte Bremsen], [Wann man aufgibt]. Einfache Zeichnungen, orange
Sechs Folien für Eltern, Thema {Bildschirmzeit}. [Was Studien sagen], [Regeln, die funktionieren], [Regeln, die nicht funktionieren], [Gute Apps], [Fragen]. Ruhig und neutral
Quartalszahlen: {Starker Frühling, schwacher Sommer}, [April: 1.200 Bestellungen], [Mai: 1.340], [Juni: 890], [Plan für den Herbst]. Nüchtern, blau
Screenshots dunkel: [Besser schlafen], [Sanfte Klänge], [Schlauer Wecker], [Ohne Konto]. App heißt {Hush}
Store-Bilder für eine Vogel-App. [Wer singt da?] [Funktioniert offline], [600 Arten], [Von Vogelfreunden]. Grün, 3 Stück
Stofftasche: {Pflanzen statt Leute}. Grüner Druck, Tasche natur
Schürze mit {Lizenz zum Grillen}. Schwarz, weißer Druck
Laufshirts, vorne {Hafenlauf 2027}, hinten [Ich lief für die Seenotretter]. Türkis, Sponsoren kommen später
Kaffee-Etikett: {Morgenmensch}. [Dunkle Röstung], [Schokolade, Haselnuss], [250 g]. Kupfer auf Schwarz
Seifenetikett {Salz & Tang}, [handgemacht], [100 g]. Blaugrau
Bieretikett: {Nebel}. [Naturtrübes Pale Ale, 5,2 %], [Gebraut in einer Garage]. Grau, minimalistisch, ein Kreis
Einladung zur Rente: {Endlich frei}. [Freitag, 30. April, 17 Uhr], [Kantine], [erst Kuchen, keine Reden]. Bunt, herzlich
Verkostung: {Sechs Olivenöle, ein Brot}. [Mittwoch 19 Uhr], [18 €], [nur 12 Plätze]. Grün, Gold, edel
Übernachtungsparty: {Schlafen? Nö.} [Freitag 18 Uhr bis Samstag 10 Uhr], [Kissen mitbringen]. Lila, Sterne
Halloween-Einladung. {Tritt ein, wenn du dich traust}. [31. Oktober, 19 Uhr], [verkleidet], [Geistergarage, Mühlweg 5]. Orange-schwarz, gruselig
Weihnachtsfeier: {Hässliche Pullis willkommen}. [18. Dezember], [19 Uhr, Studio 2]. Rot-grün, albern
Karte zum Abschluss: vorne {Geschafft}, innen [So stolz. Deine Oma]. Gold, Serifen
Karte zum Einzug. {Brot, Salz und gute Nachbarn}. Innen [Willkommen von Nummer 12]. Warm
Valentinskarte: {Du bist meine liebste Benachrichtigung}. Keine Herzen!! Rot ist ok
Visitenkarte Schlüsseldienst: {Ausgesperrt?} [Viktor hilft Tag und Nacht], [0800 555 0122]. Gelb, große Nummer
Visitenkarte {Dr. Mila Haas}, [Kinderärztin], [Mo bis Do 8–12 Uhr], [Ringweg 3, 8001 Zürich]. Weiß und zartes Orange
Preise {Waschanlage}: [Schnell 9], [Glanz 14], [Innen und außen 29]. Blau, aus dem Auto lesbar
Mittagskarte {Heute}: [Kürbissuppe 6], [Nudeln mit Salbei 9,50], [Käsekuchen 4]. Tafel-Look, A5
Frühstückskarte {Bis zwölf}: [Eier nach Wahl 8], [Porridge 6,50], [Brot, Butter, Marmelade 5]. Knallgelb
Festival-Zeitplan A3: {Sonntag}. [14:00 Die Zitronen], [15:30 Tante Mai], [17:00 Papiermond], [19:00 noch geheim]. Pink und Blau, fett
Busaushang: {Linie 4 wird umgeleitet}. [3. bis 17. Mai], [kein Halt am Marktplatz], [bitte Bahnhofstraße nutzen]. Gelb, amtlich
Zettel an die Nachbarn {Party am Samstag}. [Es wird laut bis Mitternacht], [kommt rüber, wenn ihr nicht schlafen könnt], [Wohnung 14]. nett
Ladenschild: {Um zwei zurück}. [Mittag ist heilig]. Wie von Hand gezeichnet
Bitte macht mir einen Aushang, weil ständig jemand mein Rad zuparkt. {Hier steht mein Fahrrad}. [Immer]. Nicht zu böse
Wir suchen eine neue Trainerin für die Turnkinder. {Trainerin gesucht}. [Mittwochs 16 Uhr], [15 Kinder], [unendlich viel Energie]. [Mail an turnen@tvnord.de]. Bunt, aber seriös
Der Elternbeirat lädt ein: {Basteln für den Basar}. [Montag 17 Uhr], [Bastelraum], [Schere mitbringen]. A4, herbstlich
Mein Onkel hat eine Autowerkstatt und braucht Reklame. {Reifenwechsel ohne Warten}. [35 €], [Montag bis Samstag], [KFZ Demir, Industriestraße 8]. Rot, Schwarz, kräftig
Wir brauchen was für LinkedIn, eher zurückhaltend: {Wir bilden aus}. [Drei Plätze für Mediengestalter], [ab August 2027]. Hausfarbe #B00020
ich hab bald prüfung und will mein zimmer abschließen können haha türschild {lernzone} [nur mit keksen betreten]. blau
Können Sie uns bitte eine Anzeige gestalten? {Tag der Ausbildung}, [Samstag, 13. März, 10 bis 15 Uhr], [Werkstor 2]. [Fragen Sie unsere Azubis]. Format 90 x 130 mm, Farben wie auf der Webseite
wir feiern karneval in der kita. {helau!} [rosenmontag 9 bis 12 uhr], [kostüme ja, waffen nein]. bunt, konfetti
Plakat A2 hoch für unsere [Ausstellung] „{Zwischen den Zügen – Bahnhofsfotografien 1955–1991}“.
| [Fotografien von Hanne van der Velde]
| [Stadtmuseum Lindhausen, Am Alten Güterbahnhof 7, 34911 Lindhausen]
| [3. Mai bis 30. August 2026]
| [Di–So 10–18 Uhr, Do bis 20 Uhr]
| [Eintritt frei]
|
| Viel Weißraum, eine Schrift, Schwarz und ein Signalrot. Kein Bild, das liefern wir nach.
Poster for our uni film club. [This Thursday] we show "{No Pictures, Please}" ([1974, 96 min, dir. Tove Lindqvist]). [Room B 204, 8pm sharp], [free entry], [bring your own cushion]. Type only, black on yellow. A4 so we can print it ourselves.
Plakat für das [Adventskonzert unseres Kirchenchors]
|
| Titel: „{Es ist ein Licht}“
| [2. Advent, 6. Dezember 2026, 17 Uhr]
| [St.-Nikolai-Kirche, Kirchplatz 1, Wendlingerode]
| [Leitung: Friedemann von der Aue]
| [Orgel: Li Na Petersen]
| [Eintritt frei, Spenden erbeten]
|
| Bitte festlich, aber keine Tannenzweige und kein Gold.
{Kursplan} als Aushang, A3 quer, [gilt ab September]:
|
| [Mo 18:00–19:15 Yoga sanft (Petra)]
| [Mo 19:30–21:00 Yoga kräftig (Jonas)]
| [Di 9:00–10:00 Rücken (Petra)]
| [Mi 17.30–18.30 Kinderyoga ab 6 (Aylin)]
| [Do 19:30–21:00 Pilates (Jonas)]
| [Fr frei]
|
| [Studio Atemraum, Lange Reihe 41]. Ruhige Farben, salbeigrün. Ohne Preise
Post für {Muttertag} ([10. Mai]), [Blumen Özdemir]. [Sträuße ab 19,90 €, mit Vase 27,50 €]. [Vorbestellen bis Freitag 8.5. unter 0221 4710 233 oder im Laden, Venloer Platz 3]. [Sonntag von 9-13 Uhr offen]. Rosa bitte vermeiden, lieber gelb und grün. Foto von Tulpen wär schön
Fwd from Tom, can you turn this into a post for linkedin and keep it short:
|
| > Hi Jo,
| > we're looking for a {part-time bike mechanic}, [20 hrs/week, £14.50/hr], [start 1 April]. [No degree needed, just steady hands]. [Apply by 15 March to jobs@spokeandson.co.uk].
| > Thanks, Tom
| > --
| > Tom Achterberg | [Spoke & Son] | 01632 960 871
insta post [new in] {oat latte} [4.5€] [cafe Nook]
story für heute: {neue sorten sind da!!} [Rhabarber-Joghurt], [Schwarze Sesam (vegan)], [Salzkaramell]. [Kugel 1,80 €], [Eisdiele Lido am Markt], [bis 21 uhr offen]. sommerlich, wenig text
3 stories in a row for our sale:
| 1) {Winter sale ends tonight}
| 2) [Coats -40 %, boots -30 %, everything else -20 %]
| 3) [Shop till 8pm or online at hollisandpike.com]
| Brand: [Hollis & Pike]. Cream background, serif type, no emojis
Story to announce {I'm live tomorrow} [6pm GMT / 7pm CET], [talking about my book "Delete This Slide" with Maarten de Wit]. handle [@noorwrites]. moody, purple-ish, ‹leave the top 250 px empty›
Pitch deck for our start-up Parcel ([we rent out cargo bikes to small shops]). 8 slides, 16:9, clean, one accent colour (#FF5A1F).
|
| 1. Title – "{Parcel. The van you don't need.}"
| 2. [Problem: 41 % of inner-city deliveries travel less than 3 km]
| 3. [Solution: cargo bikes by the hour, from €4.50]
| 4. [How it works: book, ride, return]
| 5. [Market – €220m in DACH by 2028]
| 6. [Traction: 37 shops, 2,900 rides, churn 3 %]
| 7. [Team: Leyla Demir (CEO), Pieter van den Broek (CTO), Sam Osei (Ops)]
| 8. [Ask: €600k seed, 18 months runway. Contact leyla@parcelbikes.eu]
|
| Speaker notes not needed.
Präsentation für die {Mitgliederversammlung des Kleingartenvereins Sonnenhang e. V.}, [Freitag 20.3.2026, 19 Uhr], [Vereinsheim]
|
| [TOP 1 Begrüßung]
| [TOP 2 Kassenbericht (Einnahmen 14.320 €, Ausgaben 12.975 €, Bestand 8.410 €)]
| [TOP 3 Entlastung des Vorstands]
| [TOP 4 Neuwahl Kassenwart/in]
| [TOP 5 Wasserleitung Weg C]
| [TOP 6 Verschiedenes]
|
| Jeder TOP eine Folie, vorne ein Titelblatt. Große Schrift, viele sehen nicht mehr so gut!
slide deck about {why our office should get a dog}, 5 slides, funny but not silly. ‹my boss is allergic so one slide has to deal with that›
Folien für meinen [Workshop] „{Einfach schreiben}“, 5 Stück:
| - [Willkommen, 9.00]
| - [Kurze Sätze, 9:30–10:45]
| - [Pause]
| - [Üben an eigenen Texten, 11 bis 12.30 Uhr]
| - [Was nehme ich mit?]
| [Trainerin: Dr. Svenja zur Mühlen]. Zurückhaltend, Blautöne, keine Icons.
App store screenshots for {Pocket Larder}, 5 of them, phone portrait. Captions:
|
| 1 [Know what's in your fridge]
| 2 [Scan it in 2 seconds]
| 3 [Eat it before it turns]
| 4 [Share the list with your flatmates]
| 5 [Free. No ads. No account.]
|
| Mint green background. I'll drop the real screens in later so leave the phones empty
Ich brauche Bilder für den App-Store-Eintrag meiner App „{Gießkanne}“ (erinnert ans Blumengießen). Drei reichen. Texte: „[Nie wieder vertrocknet]“, „[Sagt dir, wenn's Zeit ist]“, „[Über 900 Pflanzen]“. Bitte nicht alles grün!!
Store-Listing für „{Nächster Halt}“, [die Bus-App der Stadtwerke Emmerfeld]. 4 Screenshots fürs Handy, die gleichen fürs Tablet.
| a) [Abfahrten in Echtzeit]
| b) [Ticket ab 2,10 €]
| c) [Barrierefreie Wege]
| d) [Auch offline]
| Farben: #004B87 und Weiß. Schrift ohne Serifen.
Abi-Shirt 2026!! Vorne „{ABIkini – passt schon}“ hinten die Namen ‹in 3 Spalten›:
| [Aaliyah, Ben, Carla, Cem, Emil, Finja, Greta, Hamza, Ida, Jonte, Kim, Lasse, Malia, Nele, Oskar]
| shirt schwarz, schrift neongelb. Kein Schullogo, dürfen wir nicht
Mock-up of a coffee bag, [250 g], ‹kraft paper›. Label:
|
| {Night Shift}
| [Ethiopia, washed]
| [Notes: blackberry, cocoa, orange peel]
| [Roasted by Kettle & Crane, Leith]
|
| Label off-white, black type, ‹one small moon›. Price goes on a sticker, so not on the bag.
Mockup Jutebeutel für die Buchhandlung Seitenweise: „{Nur noch ein Kapitel.}“ Klein drunter [seitenweise-buch.de]. Beutel naturfarben, Druck dunkelrot, mehr nicht.
Campaign for our spring plant sale, same look for all: 1080x1080, 1080x1920, 1200x628 and an A4 poster.
|
| {Spring Plant Sale}, [Sat 18 & Sun 19 April, 10–4]
| [Thornfield Community Garden, 60 Quarry Road]
| [Seedlings from £1.50, perennials £4, compost £5 a bag]
| [Cash only]
|
| ‹The wide one only needs the title and the dates›.
Kampagne {Weinfest Oberlauben}, [4.–6. September 2026]. Wir brauchen: Plakat A2, Insta quadratisch, Story, Banner 300x250
|
| [Fr 18 Uhr Eröffnung mit der Weinkönigin]
| [Sa 20 Uhr Die Rebläuse (live)]
| [So 11 Uhr Frühschoppen, 14 Uhr Familienprogramm]
| [Eintritt frei, Glaspfand 3 €]
| [www.weinfest-oberlauben.de]
|
| Bordeaux und Creme. Keine Trauben-Cliparts, bitte!
[Wir suchen Azubis].
| Betrieb: [Dachdeckerei Kühn & Töchter GmbH, Werkstr. 12, 01705 Freital]
| [Ausbildung Dachdecker/in (m/w/d) ab 1.8.2026]
| Slogan: {Oben ist's schöner.}
| [Bewerbung formlos per WhatsApp: 0152 28895456]
|
| Bitte als Plakat A3, Post quadratisch und Story. Ton: direkt, kein Jugendsprech!
pls make post + story + flyer (A6) from this price list
|
| Service	Price
| [Basic check	€35]
| [Full service	€79]
| [E-bike service	€95]
| [Puncture	€12 incl. tube]
|
| shop is called {Spare Parts}. [valid until end of march]. orange
20 seconds, 9:16, with music. For my bakery {Flour Power}. First the name, then "[Sourdough, baked at 4 am]", then "[Sold out by noon]", at the end the address: [3 Canal Walk, Bristol]. Slow and warm, nothing flashy
Opening titles for my student documentary "{The Last Ferry}", 16:9, about 30 seconds.
|
| [A film by Oisín de Búrca]
| [Camera Hana Sato]
| [Sound Will Pryce]
| [Music "Tidewrack" by Elin Moe]
| [With the support of Kilbrae College]
|
| ‹Then the title last, alone›. White on black, slow fades, no music (we have our own).
Kleines Video als Save the Date, hochkant, ca. 12 Sekunden: {Lena & Tobi heiraten!} [22. August 2026], [Gut Hohenbrunn bei Celle]. [Einladung folgt]. Musik gerne, aber bitte nix kitschiges. keine Herzen
{Freiwillige Feuerwehr Niederau sucht Leute}. Film 30 Sekunden quer, muss auch ohne Ton verständlich sein (läuft im Wartezimmer).
| Szenen:
| – [Nachts um drei. Der Melder geht.]
| – [24 Aktive. Wir brauchen 30.]
| – [Kein Vorwissen nötig.]
| – [Übung jeden Mittwoch, 19:30 Uhr, Gerätehaus, Dorfstr. 1]
| – [Komm vorbei.]
| Rot nur als Akzent
a short film for my candle shop. calm. you decide the rest. the shops called {Wick}
Visitenkarten für meine Praxis:
| {Dr. med. dent. Amira El-Sayed}, [Zahnärztin]
| [Lindenallee 118, 13088 Berlin]
| [Tel. 030 23125 447]
| [Sprechzeiten Mo–Do 8–12 und 14–18 Uhr, Fr 8–13 Uhr]
| ‹Hinten nur die Sprechzeiten›. Bitte keinen Zahn drauf.
Einladung zum 60. von Papa, Klappkarte A6
|
| Außen: {60 – und kein bisschen leise}
| Innen: [Jürgen wird 60!] [Wir feiern am Samstag, 25.04.2026 ab 18 Uhr im Gasthof zur Linde, Hauptstr. 17, 91207 Lauf].
| [Bitte bis 1.4. Bescheid geben bei Steffi: 0152 28817386]
| [Es ist eine Überraschung, also psst!]
| [Keine Geschenke, lieber was fürs Buffet]
Danksagungskarte, Querformat
|
| [Für die liebevolle Anteilnahme am Tod von]
| {Wilhelmine Brandt}, [geb. von Ahn]
| [* 3. März 1938   † 9. Januar 2026]
| [danken wir von Herzen].
| [Familie Brandt, im Februar 2026]
|
| Schlicht. Kein Kreuz, keine Farben außer Grau.
party invite for leo {hes turning 6!!} [sunday 8 nov 2-5pm] at [jump barn unit 4 kestrel way], [socks needed], [rsvp to Priya 07700 900 318], theme is dinosaurs but the freindly sort. [no nuts pls (allergies)]
Menu for {The Gilded Turnip}, A4 portrait, one page.
|
| [STARTERS]
| [Leek and potato soup 6.5]
| [Smoked trout, pickled cucumber 9]
| [Beetroot tartare (vg) 8]
|
| [MAINS]
| [Lamb shoulder, white beans 21]
| [Hake, brown butter, capers 19.5]
| [Mushroom pie (v) 16]
|
| [PUDDINGS]
| [Rhubarb crumble 7]
| [Cheese, oatcakes 9.5]
|
| [Service not included]. [v = vegetarian, vg = vegan]
| prices without the pound sign, please. no pictures of food
Speisekarte für unser Gasthaus „{Zum Wilden Mann}“, A4 hoch
|
| [Vorspeisen]
| [Flädlesuppe 5,50 €]
| [Feldsalat mit Speck 8,90 €]
|
| [Hauptgerichte]
| [Zwiebelrostbraten mit Spätzle 22,50 €]
| [Käsespätzle (vegetarisch) 13,80 €]
| [Forelle Müllerin 19,90 €]
|
| [Getränke]
| [Apfelschorle 0,4 l 3,90 €]
| [Trollinger 0,25 l 5,80 €]
|
| [Ruhetag: Dienstag]. [Allergene auf Nachfrage]. Rustikal, aber nicht altbacken.
Hallo,
| anbei wie besprochen die {Mittagskarte} für [KW 11], bitte wieder als A5:
|
| [Mo Linseneintopf 7,50]
| [Di Hähnchencurry mit Reis 9,20]
| [Mi Gemüselasagne 8,80]
| [Do Rinderroulade, Rotkohl, Klöße 12,50]
| [Fr Backfisch, Kartoffelsalat 10,90]
|
| [Immer 11:30 bis 14 Uhr, Kaffee danach 1 €]
|
| Viele Grüße
| Heike Dorn
| [Kantine am Werk 3]
Drinks list for bar {Second Thoughts}, [Zurich]. tall narrow card, black with copper type
|
| [No Ice 17.-]
| [Small Talk 16.-]
| [The Usual 18.-]
| [Make It Bigger 19.50]
| [Alcohol free: Sober Uncle 12.-]
|
| Just names and prices, no descriptions.
Flyer DL for my {window cleaning} round
|
| [terraced house £18]
| [semi £24]
| [detached from £32]
| [conservatory roofs – ask me]
|
| [Every 4, 8 or 12 weeks]. [Gary 07700 900 655, text is best]. [Not available Wednesdays]. Keep it simple, please no clip art, blue obviously
Banner 3 m x 1 m für den Zaun: {Sommerfest} [Kita Pusteblume], [27. Juni, 14–18 Uhr]. ‹Ösen rundherum, also am Rand nix Wichtiges›. Muss man vom Auto aus lesen können
Instagram carousel with 5 tips for houseplants:
| 1. [Water less than you think]
| 2. [Turn them every week]
| 3. [Dust the leaves]
| 4. [Feed in spring only]
| 5. [Talk to them, it can't hurt]
| Start with a cover that says "{Five ways not to kill it}". Greens and off-white, roomy layout.
Wir heiraten! Kannst du uns eine Einladung entwerfen? {Mara & Felix}, [5. September 2027, 14 Uhr], [Standesamt Altona], [danach Feier im Hafenklang, Große Elbstraße 84]. [Zusagen bitte bis 1. Juli an maraundfelix@example.de]. Wir mögen es schlicht, gern mit viel Luft und einer schönen Serifenschrift.
{price list} for my [nail studio], A4, has to hang on the wall
| [Manicure 25]
| [Gel refill 35]
| [New set 55]
| [Removal 15]
| [Nail art from 5]
| [We're closed on Sundays]. Pink is fine but not barbie pink
Flyer for a {lost drone}?? lol. [It's a small grey DJI], [went down near Greenham Common last Sunday around 4]. [There's a sticker with my number on it, 07700 900 733]. [£50 for whoever brings it back]. thanks!
Präsentation für die [Elternversammlung]: {Klassenfahrt nach Rügen}, [14.–18. Juni], [285 € pro Kind], [Abfahrt 7:30 Uhr am Busbahnhof], [Packliste], [Fragen]. Bitte nicht so bunt wie letztes Mal.
Could you do a certificate for our [spelling bee] winner? Name: {Oluwaseun Adeyemi}. [1st place], [Year 6, Hillside Primary], [22 January 2027]. ‹Signed by the headteacher, leave a line for that›. Something that looks official but cheerful.
Plakat fürs {Feuerwehrfest}! [3. Juli ab 11 Uhr], [Gerätehaus Oberdorf]. [Hüpfburg, Erbsensuppe, Oldtimer], [um 15 Uhr Schauübung]. [Eintritt frei]. [Abends spielt die Band „Blaulicht“]. Rot ist ja klar. Das Wappen fügen wir selber ein.
sign for the office fridge saying {Everything without a name gets eaten on Friday}. big, black on yellow
LinkedIn post: {we've just passed 10,000 customers}. [Thank you to everyone who believed in a calendar that says no]. – [Team Nono]. Keep it classy, our purple is #6B3FA0.
Event poster, A3. {Repair Café}. [Bring broken things, leave with working ones]. [Every first Saturday, 10-14], [Community Hall, Elm Road]. [Coffee's on us]. We had a very corporate-looking one last year and nobody came, so please make this one warmer.
T-shirts for the hen do. Front: {Bride's Last Brain Cells}. Back: [Porto, May 2027]. We're 9 girls. Something like a 70s band shirt.
Pitch deck about {Fernweh}, [an app that plans train trips]. Slides: [the problem], [our idea], [a demo], [how we earn money (5% per ticket)], [the team (Ada, Jin, Paulo)], [what we need (250k €)]. Investors are old school so no slang.
{Menu} for a kids' birthday: [Dragon toast], [Slime soup], [Volcano fries], [Mud cake]. [Happy 7th birthday Emil!] A5, ‹funny monsters would be great›.
Banner for our webshop, 1200x400. {Last summer pieces}, [up to 60% off], [only until Sunday midnight]. Button "[Shop the rest]". ‹Keep the left third free for a model photo›.
Thank-you card for our midwife. "{You were the calmest person in the room.}" [Love, Tess, Omar and tiny Idris]. Soft colours, nothing babyish
{Kursprogramm Frühjahr} der [Volkshochschule]: [Töpfern mittwochs 18 Uhr 90 €], [Spanisch A1 montags 19 Uhr 120 €], [Schach samstags 10 Uhr 45 €]. [Anmeldung unter vhs-moorbach.de]. Übersichtlich, A4, die Preise rechts.
Podcast cover: "{Slow Trains}", [hosted by Benedikt Aue]. Illustrated feel, teal and orange. Must work when it's tiny.
lost dog flyer please his name is {Bruno} [brown labrador] [limps on the left] [missing since sunday near the canal] [call ben 07700 900 332] [reward] make it big
flyer for my {car boot sale} [sunday 7 to 12] [behind the school] [cars 8 pounds vans 12] [hot rolls] nothing fancy
need invite {Sams 40th} [sat 4 june 8pm] [the boat club] [bring a bottle] make it look retro
poster gym offer {3 months for 2} [ends friday] [ironworks] red black bold
can you make a card for my gran shes 85 front {85 and still dancing} inside [love from all the kids] purple not too cute
birthday card for my dad hes turning 60 front says {60 is the new 45} inside says [happy birthday dad love Tom] funny pls no beer
thank you card for mrs hill front {best teacher ever} inside [thank you for everything from class 3b] bright
shirt front says {Old Dog} back says [New Tricks] grey
poster for band {The Wet Socks} [friday 9] [at the anchor] [3 quid] punk no photos
insta story {sold out} [thank you leeds] [next date manchester 4 may]
make post {new menu} [from monday] [more veg less meat] cafe olive green
ad for our summer camp {Camp Pinecone} [ages 8 to 14] [canoes fires no phones] [july 5 to 19] [210 per week]
sign {please close the gate} [sheep can read minds] wood look
business card {tim ford} [tree surgeon] [07700 900 818] green simple
poster we lost our cat {Lost cat} [her name is Minou] [white with a black nose] [elm street] [please check your sheds] [0170 555 0119]
quiz night poster {Quiz Night} [weds 8pm] [the red lion] [2 pounds each] [winner gets a ham] green gold
price list {dog grooming} [small 25] [medium 35] [large 45] [nails 8] pink paw prints maybe
video for my bakery 10 seconds {fresh at six} [gone by ten] [baker street 4] warm slow
slides for school about {the moon} [what it is made of] [phases] [moon landing] [fun facts] 5 slides dark blue
my app is called {Budgie} 3 screenshots [count your coins] [see where it goes] [no bank needed] yellow
plakat katze weg {Katze vermisst} [heißt Lotte] [schwarz mit weißem latz] [seit freitag] [finderlohn 50 euro] [0151 555 0127] groß
einladung {Pauls 5. Geburtstag} [samstag 14 bis 17 uhr] [im garten] [badehose mitbringen] piraten
flyer {flohmarkt} [so 8 bis 14 uhr] [parkplatz am freibad] [meter 5 euro] bunt
geburtstagskarte für meine tante vorne {für immer 39} innen [alles liebe deine nichte mia] lustig
shirt für den kegelclub vorne {alle neune} hinten [kegelclub rollt seit 1987] grün
story heute {alles muss raus} [50 prozent auf schuhe] [bis 20 uhr] rot
brauche visitenkarte {ole jansen} [dachdecker] [0171 555 0103] [jansen-dach.de] schlicht
plakat für die band {nasse socken} [freitag 21 uhr] [im anker] [5 euro] punkig
schild {bitte tor schließen} [die schafe sind schlau] holz
mach nen post {neue speisekarte} [ab montag] [mehr gemüse] restaurant linde grün
Front (small): {Nordwind}. Back (large): [Sailing School since 1974]
The inside of the card reads [Come and celebrate with us], the outside {Two rings, one kitchen}
Auf die Brust: {Schnecken}. Auf den Rücken: [Laufgruppe Dienstag]. Graues Shirt
Dress code: [black tie]. Title: {Winter Ball}. [Saturday 12 December], [Grand Hotel]
In the middle {Save water}, at the bottom [Drink wine]
At the top [Class of 2027], in the middle {We made it}, at the bottom [Thank you, teachers]
Oben [Jahrgang 2027], in der Mitte {Geschafft}, unten [Danke an alle Lehrer]
End with [See you there]. Start with {You're invited}
Only the words {Thank you}
Nur die Worte {Vielen Dank}
The text: {Mind the gap}
Can you write "{Out of coffee}" on it, and "[Back on Monday]" underneath?
It must include our phone number [0800 555 0110] and the words [free parking]. {Hotel Kranich}
Please mention [breakfast included] and [dogs welcome]. {Rooms from €59}
Bitte erwähnen: [Frühstück inklusive], [Hunde willkommen]. {Zimmer ab 59 €}
Don't forget the date: [3 May]
And our slogan, [Good bread takes time]
Auch unser Motto soll drauf: [Gutes Brot braucht Zeit]
Also add that [parking is free]
They should bring [a towel and a lock]
People need to know that [the doors close at 8]
Die Leute sollen wissen, dass [die Türen um 20 Uhr schließen]
Everyone gets [a free drink]
We meet at [the fountain at 6]
Wir treffen uns [um 18 Uhr am Brunnen]
[Members get in free]. [Guests pay £3]
[Please bring slippers]. [No heels on the new floor]
[No dogs, no bikes, no barbecue]
[Kein Eintritt, keine Anmeldung, keine Ausreden]
[Don't be late, the train won't wait]
[Big waves, small boards, cold noses]
[Soft ice, hard rock]
[Dark beer, light music, warm people]
[Bright minds wanted]
[Small shop, big heart]
[Kleiner Laden, großes Herz]
[Helle Köpfe gesucht]
[Blue cheese 4.50]
[Red wine, white wine, no whining]
[Schwarzer Tee 3,20], [Grüner Tee 3,20], [Roter Tee 3,20]
[Large pizza 12], [small pizza 8], [extra cheese 1]
[Black coffee 2.5], [white coffee 3]
white letters on a dark photo would be great
small text, big title, lots of room
in the colours of our club, red and white
weiße Schrift auf dunklem Grund
like the last one but brighter
wie das letzte, nur heller
it hangs in a bright shop window
my brother prints it on his office printer, so A4
print deadline is Friday
Druckschluss ist Freitag
we're on a tight budget so black and white is fine
‹add a QR code that leads to our website›
‹our logo goes top right›
‹please use the font of our website›
‹in Schreibschrift, wenn es geht›
prices in a separate column
‹the names in three columns›
‹a thin red frame around everything›
‹rounded corners›
‹a map of the area›
‹eine Karte der Umgebung›
‹translate it into French as well›
‹bitte auch auf Englisch›
Four posts for our bakery. First one: {New on Monday: rye}. Second one: [Meet the night shift]. Third: [Yesterday's bread, half price]. Fourth: [Thank you for ten years]
Can you make three stories? First: {We're moving}. Second: [12 Quay Street from May]. Last: [Come and say hello]
Three posters for the gym. The first: {Lift with us}. The second: [Run with us]. The third: [Rest with us]
Zwei Posts bitte. Erster: {Neue Kurse ab März}. Zweiter: [Lern Carla kennen]
Drei Plakate für die Bücherei. Erstes: {Lesen macht groß}. Zweites: [Vorlesen macht nah]. Drittes: [Zuhören macht klug]
Presentation for the staff meeting in March: {New rota}, [Holidays], [Kitchen rules], [Any other business]
Präsentation zum Elternabend der 5c. Folien: {Begrüßung}, [Klassenfahrt (210 €)], [Handyregeln], [Wahlen], [Offene Fragen]
Slides about our trip to Norway with these headings: {The plan}, [The boat], [The weather], [The fish]
We need a thank-you card for our sponsors: "{You made it happen.}" Inside: [With gratitude from the whole crew, March 2027]
Thank you card for Omar. Front: {you're a star!} Inside: [so grateful for your help. Lina]
Card for my sister. Outside: {you're getting a niece!} Inside: [due in May. love, us]
Dankeskarte für Priya. Vorne: {Du bist toll!} Innen: [So froh, dass es dich gibt. Anna]
Could I get a bookmark with the line "{And so it begins}" and the name of our library, [Moor Library], underneath? White with a blue edge
Can we have a mug with the words "{Monday can wait}" and our shop's name, [Pot & Leaf], below?
Könnte ich ein Lesezeichen mit dem Satz „{So fängt es an}“ und unserem Namen, [Bücherei Moor], darunter haben?
Sign for the printer: {It isn't broken, it's tired}. Thank you!
Poster for our garden party: {Garden party}? Ok then: [music, games, sunshine]. [4 August]
Poster for our {street festival}: [food, music, friends]. [4 July]
Poster for our {neighbourhood party}: [grill, games, good mood]. [Saturday from 3]
Plakat für unser {Straßenfest}: [Essen, Musik, Freunde]. [4. Juli]
Flyer for the {farm shop}: [eggs, milk, potatoes]. [Open daily]
{Our team needs a goalkeeper}. [Training Tuesdays 6 pm]. [Boots can be borrowed]. Poster for the school please
{We're looking for volunteers}. [One evening a month]. [Tea provided]. Make it an A4 for the noticeboard
{Unser Chor sucht Bässe}. [Proben mittwochs um halb acht in St. Anna]. [Kein Vorsingen]. Etwas fürs schwarze Brett, A4
{Garage sale!!} [saturday 8-1], [9 Birch Close]. [books, toys, one cursed lamp]. [cash only]
{Moving sale!!} [sunday 10-3], [Flat 2, 11 Dock Road]. [sofa, plants, a piano nobody plays]. [make an offer]
{Hofflohmarkt!} [so 10-16 uhr], [Birkenweg 9]. [Bücher, Spielzeug, eine verfluchte Lampe]. [nur bar]
{Lost glove!} [red, left hand, knitted by my nan]. [Bus 4 or near it]. [Please call 07700 900 512]
{Found: one parrot}. [It says "hello Kevin"]. [Are you Kevin?] [01632 960 177]
Notice for the staircase: {No water on Tuesday, 4 February, from 9 to 12}. [Please fill a bucket before]. [Krings Property Management, 0221 9987 12]
Aushang im Flur: {Am Montag, 3. März, kommt der Schornsteinfeger}. [Bitte Zugang zum Keller ermöglichen]. [Hausverwaltung Specht]
We're a small brewery in York and need an A3 poster we can print at home for our {open cellar weekend}, [14 and 15 March]. "[Brewed by hand]" below. It's a bit 60s. Please use brown and don't say "craft"
Wir sind eine kleine Rösterei und hätten gern ein Plakat zum {Probiertag}. Bitte nicht „exklusiv“ schreiben.
Please don't write "limited offer" on it
Don't use the phrase "last chance"
Bitte nicht „Sonderangebot“ schreiben
It says "fun for all ages" on the old one, please drop that
Could you make a post for our flower shop ({Stem & Leaf})? [We deliver from today]. Soft, a bit dreamy. Our handle is [@stemandleaf].
Kannst du einen Post für unsere Bäckerei ({Kruste & Söhne}) machen? [Ab Mai auch sonntags offen].
Hi, could you do a poster for our surgery? {New opening hours} from 1 March:
|
| [Mon 8–12]
| [Tue 8–12, 14–18]
| [Thu 14–19 (by appointment only)]
|
| Calm and clean, please. No pictures of needles.
A post with a quote for our tea room: “{Sit down, the world can wait.}” – [Ada Finch (1921–1999)]. Portrait 4:5, very quiet, natural colours. No logo, no call to action, we don't sell anything.
Ein Post mit Zitat: „{Wer fragt, lernt.}“ – [Erna Klein]. Quadratisch, leise, Erdtöne. Kein Logo, kein Knopf.
Result post, square
|
| {Holm United 2 – 2 Westbury}
| [Scorers: Ito 5', Berg 80' / Klein 30', 31']
| [Att. 180]
| [Next: home against Dell, Sat 7 March, 2pm]
|
| Club colours green and white. no exclamation marks please
Ergebnis-Post bitte
|
| {SV Holm 3 : 1 TSV Altenau}
| [Tore: Okafor (2), Lind]
| [Nächstes Spiel: Sonntag 15 Uhr in Pell]
|
| Vereinsfarben blau-gelb
We need ads in 300x250 and 728x90 for "{Late Opening}" at [the Science Museum]. [Every last Friday, 18:00–22:00], [£9, members free]. [sciencemuseum.example]. One idea, two sizes. Dark.
Ads in three sizes for "{Open Water}" by [the Marine Trust]. [10 May], [Pier 4]. Blue
Web banner 970x250: {Free returns until January}, [fold.shop], button "[Shop now]"
728x90 banner: {20% off all lamps until Sunday}, [glow.store], button "[See lamps]"
Leaderboard 728x90: {Learn Spanish in 30 days}, button [Start free]
Webbanner 728x90: {Versandfrei ab 50 € bis Sonntag}, [lampe.shop], Knopf „[Jetzt ansehen]“
Business card, two-sided
| Front: {Mira Sand}, [Illustrator]
| Back: [mira@sand.ink], [@mirasand], [Studio 4, Old Mill, Bath]
| one colour, sage
Visitenkarte beidseitig
| Vorne: {Jonas Reuter}, [Geigenbauer]
| Hinten: [Werkstatt Reuter], [Gassenweg 3, 87435 Kempten], [0831 555 017]
| Holztöne, schlicht
Make a 3-slide deck for Friday's review from this:
|
| City	May	June
| Leeds	40	55
| York	22	31
|
| Title "{Spring in numbers}". Sober, white, no photos.
A 5-slide deck for the board from this table, ‹one chart if possible›:
|
| Product	Q1	Q2
| Lamps	310	290
| Chairs	120	180
|
| (in units) Title: {Half-year results}. Blue
Folien für Montag aus dieser Tabelle:
|
| Ort	März	April
| Holm	12	19
| Pell	8	14
|
| Titel „{Zahlen im Frühling}“. Nüchtern, ohne Fotos.
need store screenshots for my habit app its called {Tiny Steps} 4 screens light and friendly captions short you can write them [price is £1.99 once] [no ads]
brauche screenshots für meine app die heißt {Restekoch} 4 stück hell texte kurz darfst du schreiben [kostet einmal 2,99 €] [kein abo]
T-shirt for the allotment society. Back, big: {Digging since 1911}. Green on white. ‹On a hanger please›
hoodie mockup, grey, text on back says {DO NOT FEED}, nothing on front
bienen referat klasse 4 brauche 5 folien {was sind bienen} [wie sie leben] [honig] [gefahren] [quellen] nicht so viel text. Name: [Tim Roth 4a]
i have to do a talk on {penguins} for class 5 need 6 slides [where they live] [what they eat] [emperor penguins] [dangers] [quiz] not too much text pls. name: [Ella Moss 5c]
geburtstagskarte für opa er wird 80 vorne steht {80 und kein bisschen müde} innen steht [Alles Liebe von uns allen] lustig bitte keine luftballons
lost dog poster please hes called {Toffee} [small brown terrier with one white ear] [missing since friday from elm road near the school] [very friendly] [dont shout] [call Ruth 01632 960 188] [reward 40 pounds] big letters so people can read it from the bus
lost cat poster pls {Lost cat} shes called [Olive] [black with green eyes] [missing since monday from dock street] [please check your garage] [call Theo 07700 900 199] big letters
found dog poster {Found dog} [small white and very muddy] [no collar] [found in holm park on sunday] [call 07700 900 276] make it easy to read
hallo, brauche ein plakat für unsern {garagenflohmarkt} am [so 20.6. von 9 bis 15 uhr] in der [Birkenstr. 4-10], [kaffee gibts auch (1 €)], [bei regen in der garage]. schön bunt aber nicht albern. [standgebühr gibts keine]. [anmelden bei Uwe 0221 4710 499]
moin, brauch nen zettel fürs {kellerkonzert} am [fr 5.3. ab 20 uhr] bei [uns im keller, hafenstr. 9], [bier gibts für 2 €], [bei hitze im hof]. dreckig aber lesbar
gig poster!! our band is called {Small Green Men}, [support is Yesterday] (yes really). [fri 9 april, 8pm], [The Attic, Mill St 2]. [£5 on the door]. make it loud, blue and black, nothing green
Kannst du mir einen Flyer machen für unseren {Tag der offenen Werkstatt}? [Samstag, 6. Februar, 10 bis 16 Uhr], [Tischlerei Holm, Gewerbestr. 7b, 79108 Freiburg]. [Zuschauen kostet nix, Brettchen bauen 5 €]. ‹Unten bitte Platz lassen für den Stempel›.
Could you make me a story for our {open studio}? [Saturday 24 January, 11 to 5], [Clay Barn, 9a Mill Lane, Ludbury]. [Looking is free, a lump of clay £3]. ‹Leave some room at the bottom for the link sticker›.
lost dog poster please hes called {Pickle} [grey poodle with a limp] [missing since monday from oak road near the chapel] [very scared] [dont call him] [phone Asha 01632 960 321] [reward 100 pounds] big letters so people can read it from far away
missing cat poster {Missing} his name is [Gus] [orange with a white belly] [last seen tuesday behind the bakery] [he bites] [call 07700 900 654] make it huge
lost rabbit poster pls shes called {Flopsy} [white with brown ears] [escaped on sunday from mill lane] [loves carrots] [ring Joe 01632 960 777] [reward 20 pounds] big text so drivers can see it
plakat bitte hund weg er heißt {Rocky} [schwarzer schäferhund] [seit dienstag weg aus der ringstraße] [sehr lieb] [nicht jagen] [ruft Tina an 0160 555 0145] [100 euro finderlohn] große schrift damit man es vom auto lesen kann
car boot poster {Car Boot Sale} [sunday from 7] [cars 8 pounds] [vans 12 pounds] [hot food] [behind the rugby club] make it bright so people stop
choir poster {Singers wanted} [tuesdays at 7] [no auditions] [tea and cake] [ring Pam 01632 960 414] blue please
we do a {treasure hunt} on [easter monday] [starts at 2 at the church] [3 pounds per child] [bring a basket] poster for the shop window please
hi need a flyer for {gutter cleaning} [houses from 40] [free quote] [call Stu 07700 900 313] nothing fancy
my kid sells {lemonade} [50p a cup] [corner of ash road] [saturday 2 to 4] need a sign
hey bräuchte schnell einen zettel {Zimmer frei} [12 qm] [380 warm] [ab mai] [südstadt] [schreib an mo@wg.example] nix besonderes
brauche plakat für {kindersachenbasar} [samstag 9 bis 12] [turnhalle] [nummern bei Frau Lenz 04321 555 12] [kaffee und kuchen] bunt
wir suchen {einen torwart} [altherren] [training donnerstag 19 uhr] [kabine mit bier] plakat fürs vereinsheim
T-shirt for our baking club. Front, tiny: {Knead}. Back, big: [Elm Street Bakers est. 2015]. Cream print on brown shirt. ‹Show it on a hanger if possible›
Opening hours post for our tailor ({Thread & Co})? From 1 April: [Mon–Fri 9–17], [Sat closed]. Plain
Hi, could you make a story for our vet's practice (Paws & Claws)? {New opening hours} from 5 May:
|
| [Mon–Wed 8–18]
| [Thu closed]
| [Fri 8–14 (emergencies only)]
|
| Calm, a bit playful. Our handle is [@pawsclaws]. Please don't use the word "patients".
Hallo, könnt ihr einen quadratischen Post für unsere Bäckerei (Korn & Kruste) machen? {Ab 2. März neue Öffnungszeiten}:
|
| [Mo zu]
| [Di–Fr 7–18]
| [Sa 7–13 (nur Brötchen)]
|
| Warm, etwas altmodisch. Bitte nicht „endlich“ schreiben.
Ein Post mit Zitat für unser Café: „{Kuchen fragt nicht}.“ – [Oma Hilde (1928–2020)]. Hochformat 4:5, ganz ruhig, Naturtöne. Kein Logo, kein Aufruf, nichts verkaufen.
Bild mit Spruch für die Praxis: „{Erst atmen, dann reden.}“ Querformat, leise, Blautöne. Kein Foto, keine Werbung.
Portrait 4:5, quiet, earthy tones. No logo, no slogan.
Square, muted colours, lots of space. No hashtags.
Hochformat, ruhig, helle Farben. Keine Hashtags.
Querformat 16:9, kräftig, Blau. Kein Logo bitte.
Result post
|
| [Ludbury Ladies 4 – 0 Pell Rangers]
| [Goals: Smith 3', 12', Ode 55', Park 90']
| [Att. 340]
| [Next: away at Holm, Sun 8 March, 1pm]
|
| {Four goals, one keeper}. Purple and white. no emojis
Final score post
|
| {Harriers 21 – 14 Foxes}
| [Tries: Bell, Cole, Dunn]
| [Next: home, Sat 2 May, 3pm]
|
| black and gold
i have to give a talk about {bees} in class 7 need 6 slides [what is a honey bee], [the hive (1 queen, about 40000 workers)], [the bee dance], [why bees matter], [dangers], [sources]. not too much text and no scary close-ups pls. Name: [Mila Brown 7b]
referat über {den mond} klasse 5, 4 folien: [entfernung (384.000 km)], [mondphasen], [die erste landung], [quellen]. kurz halten. Name: [Lea 5a]
Notice for the hallway: {On Tuesday, 9 March, there will be no hot water from 8 to 12}. [Please shower early]. [Your caretaker, 01632 960 990]
Aushang fürs Treppenhaus: {Am Mittwoch, 5. Mai, wird von 8 bis 11 Uhr der Strom abgestellt}. [Bitte Tiefkühler geschlossen lassen]. [Hausverwaltung Lenz, 0221 9987 40]
Aushang: {Am Freitag wird im Hof gebohrt}. [Von 9 bis 12 Uhr wird es laut]. [Danke für eure Geduld]
Can I have a poster with the sentence "{Every page counts}" and our name, [Moor Library], at the bottom? Blue
{Our theatre group needs new faces}. [Especially men over forty!] [Rehearsals on Thursdays at eight in the old school]. [No experience needed]. Something for the noticeboard, A4
{Our football team needs players}. [Defenders above all!] [Training on Mondays at half six on the common]. [No fees]. A poster for the pub, A3
{Our library needs shelves}. [Old, new, crooked, we take all of them]. Poster please, A4
{Estate sale!!} [fri and sat 9-4], [3 Hill Road]. [furniture, books, records, a stuffed owl]. [cash or card]
Presentation for the parents' evening of class 4c. Slides: {Welcome}, [Homework], [Swimming lessons (from May, £3)], [Phones], [Questions]
Presentation for the volunteers' meeting. Slides: {What we did}, [What's next], [Who does what], [Cake]
Präsentation für den Elternabend der 3b. Folien: {Begrüßung}, [Stundenplan], [Zoobesuch (12. Juni, 8 €)], [Hausaufgaben], [Fragen]
Folien fürs Vereinstreffen: {Kassenbericht}, [Neue Mitglieder], [Sommerfest], [Verschiedenes]
Can I get three Instagram posts for our dance studio? First one: {New classes from 1 May}. Second: [Meet Carla, our new teacher]. Third: [Bring a friend for free]
Can we have two Facebook posts for our vet's? One: {Ticks are back}. Two: [Meet Dr Amin, our new vet]
Three posts for the riding school please. One: {New pony, old tricks}. Two: [Holiday camp from 4 August]. Three: [Places are filling up]
Könnten wir drei Posts fürs Pilatesstudio bekommen? Der erste: {Neuer Kursplan ab 1. Mai}. Der zweite: [Das ist Carla, unsere neue Trainerin]. Der dritte: [Bring eine Freundin gratis mit]
We run a café in Hull and need an A2 poster for our {soup week}, [1 to 5 February]. "[Five days, five soups]" at the bottom. It's a bit old school. Please use orange and don't write "delicious"
Wir sind ein Teeladen in Bremen und brauchen ein Plakat für die {Teewoche}: [alle Sorten 10 % günstiger]. Das Wort „lecker“ bitte vermeiden. Danke!
Wir sind ein Blumenladen und brauchen ein Plakat für den {Muttertag}: [Sträuße ab 15 €]. Bitte nichts Kitschiges. Danke schon mal!
Wir sind eine Autowerkstatt und brauchen Plakate für den {Wintercheck}: [Licht, Bremsen, Batterie für 19 €]. Blau.
Speisekarte für das [Lokal] „{Zur Sonne}“
| [Suppen]
| [Kartoffelsuppe 5,90 €]
| [Kürbissuppe 6,50 €]
| [Kuchen]
| [Käsekuchen 3,80 €]
| [Montag Ruhetag]
| rustikal, aber hell
Kinospot 12 Sek., 16:9, für {Café Rosa}.
| 1. „[Müde?]“ ‹(Buchstaben gähnen)›
| 2. [Kaffee bis Mitternacht]
| 3. [Café Rosa, gleich neben dem Kino]
| Ohne Musik, die kommt vom Kino.
Teaser, vertical, 10s
| 0–4s: {It glows.}
| 4–7s: [It hums.]
| 7–10s: [The Moth lamp. €89.]
| quick cuts, soft music, violet
Film 20 s, square, for a bike courier:
| – {Paper by bike}
| – [Cake by bike]
| – [Anything by bike]
| upbeat music, white on blue, no voice
Reel für die Gärtnerei, 15 Sek.
| – {Säen}
| – [Gießen]
| – [Warten]
| – [Gärtnerei Moos, Feldweg 1]
| ruhige Musik, grün, keine Stimme
birthday card for my boss hes 50 front says {Half a century of meetings} inside says [Happy birthday from the whole floor] keep it classy no jokes about age
geburtstagskarte für meinen chef vorne steht {50 und noch immer pünktlich} innen steht [Alles Gute vom ganzen Büro] mach es lustig nicht albern keine ballons
card for my neighbour front says {sorry about the drums} inside says [the new drummer from number 9] make it sweet
need screenshots for my running app its called {Couch Exit} 4 screens light look captions short you can write them dont promise medals price is [£1.99 once] [no subscription]
need store images for my plant app called {Thirsty} 3 screens green captions short you write them dont say its the best [free] [no ads]
brauche store bilder für meine spar app sie heißt {Sparfuchs} 4 screens dunkel texte kurz kannst du schreiben versprich keinen reichtum preis ist [2,99 einmalig] [kein abo]
Hi, could you make a landscape post for our bookshop ({Page & Sons})? [Reading on 2 March, 7 pm]. Please don't write "cosy evening".
Can you design a story for our gym (Iron House)? {Free trial week}. Bold.
Could you do a post for our florist's ({Moss & Fern})? We have a new shop: [12 Quay Street].
Könnt ihr einen Flyer für unsere Praxis (Dr. Lenz) machen? {Neue Sprechzeiten}: [Mo–Do 8–12]. Ruhig.
Slides for Monday's team meeting. Title "{What we learned}". [Three mistakes], [Two wins], [One idea]
A deck for Tuesday's review. Title: "{Where the money went}". [Rent], [Coffee], [More coffee]
Folien für den Montagstermin. Titel „{Was wir gelernt haben}“. [Drei Fehler], [Zwei Erfolge]
Make a 6-slide deck for Friday's class from this, ‹one diagram if you can›:
|
| Day	Sunny	Rainy
| Mon	4	1
| Tue	2	6
|
| (in hours) Title "{A week of weather}". Yellow and grey, no photos.
Make a deck for Thursday's call:
|
| Team	Open	Done
| North	12	30
| South	9	41
|
| Title "{Tickets in May}". Dark text on white, sober.
Flyer A5 Preisliste {Kosmetik Bella}
|
| [Gesicht: Reinigung 35 €, Massage 28 €]
| [Hände: Maniküre 25 €, Lack 12 €]
| [Jugendliche bis 16: 20 €]
|
| [Di–Sa 10–18 Uhr]
| [Termine: 040 555 0120 oder bella.example]
|
| modern, rosa, ohne bild
Preisliste {Fahrradladen Speiche}
| [Reparatur: Platten 12 €, Bremse 20 €, Kette 25 €]
| [Verleih: Tag 15 €, Woche 70 €]
| [Kinderrad: 7 €]
| schwarz-gelb
Price list {Bike Shop Spoke}
| [Repairs: flat tyre £12, brakes £20, chain £25]
| [Rental: day £15, week £70]
| [Kids' bike: £7]
| black and yellow
lost cat poster please shes called {Smudge} [black and white with a torn ear] [missing since wednesday from church road near the bakery] [very shy] [dont shout] [call Lena 01632 960 155] [reward 30 pounds] big letters so people can read it from across the road
lost tortoise poster hes called {Speedy} [brown shell with a red dot] [missing since sunday from the allotments] [quite slow] [call Ada 07700 900 811] big letters please
i have a talk about {sharks} class 5 need 5 slides [what is a shark], [what sharks eat], [the biggest shark (12 metres)], [sharks in danger], [sources]. keep it short
muss ein referat über {igel} halten klasse 3 brauche 4 folien [was ist ein igel], [was igel fressen], [winterschlaf], [quellen]. keine toten igel pls. Name: [Emma Holm 3a]
Weekend offer: {two nights, one price}. Post, beige
It's {World Bee Day}. Post please: [20 May], [plant something]
The {church fête} needs a poster. [Saturday 2 to 5], [vicarage garden], [cakes, plants, bottle stall]
Fürs schwarze Brett: {Babysitter gesucht}. [donnerstags 17 bis 20 Uhr], [zwei ruhige Kinder], [0171 555 0146]
Our {spring clean} is on [Saturday]. [Gloves provided, lunch for everyone]. Poster, green
A candle label: {Rain on Stone}. [Cedar, moss, wet air], [35 hours]. Grey, thin letters
Kerzenetikett: {Regen auf Stein}. [Zeder, Moos, nasse Luft], [35 Stunden]. Grau, dünne Schrift
Teeetikett {Letzter Zug}: [Schwarztee, Orange, Nelke], [100 g]. Dunkelorange
Concert programme
|
| {Evening Songs}
| [Schubert: Ständchen]
| [Fauré: Après un rêve]
| [Interval]
| [Film medley]
| [Piano: Ute Sander]
| cream, elegant
Konzertprogramm A5
|
| {Abendlieder}
| [Schubert: Ständchen]
| [Brahms: Sandmännchen]
| [Pause]
| [Filmmusik]
| [Klavier: Ute Sander]
| bitte edel
Wir suchen Leute für unseren {Kirchenchor}: [alle Stimmen], [dienstags 19.30 Uhr], [Gemeindehaus St. Martin], [Noten lesen nicht nötig]. Lebendig, Blau
Poster for hikers: {Leave no trace}. [Pack it in, pack it out], [stay on the path], [let the marmots sleep]. Forest green, friendly
Sun safety poster. {Slip, slop, slap}. [Long sleeves], [wide hat], [shade at noon]. Orange, simple
Swim safety: {Not after lunch}. [Wet feet first], [stay in sight], [red flag means no]. Blue and red
Sonnenschutz-Plakat. {Mittags in den Schatten}. [Lange Ärmel], [breiter Hut], [viel trinken]. Orange, schlicht
Eine Idee, drei Größen. Überall derselbe Look
hallo, brauche ein plakat für unsern {flohmarkt} am [so 4.7. von 9 bis 14 uhr] auf [dem schulhof]
hi, brauche einen flyer für meine {werkstatt} am [samstag] in [der hafenstr. 3]
brauche was für den {kindergeburtstag} am [freitag um 15 uhr]
Hi, can you make a flyer for our bakery ({Rye & Co})? From 1 June [we open at 6]. Warm.
Hi, could you make a square post for our deli (Olive & Fig)? {From 2 May we have new opening hours}:
|
| [Mon closed]
| [Tue–Fri 8–19]
| [Sat 8–14]
|
| Fresh, a bit Italian. Our handle is [@oliveandfig].
Could you do a square post for our toy shop (Bear & Bean)? {On Saturday everything is half price}. Don't write "hurry".
Kinospot 15 Sek. für {Eisdiele Lido}.
| 1. „[Heiß?]“ ‹(erst rot, dann blau)›
| 2. [18 Sorten]
| Ohne Musik.
Card. Front: {well done!} Inside: [we knew it. Mum, Dad]
Card for Ben. Inside: [proud of you. Grandpa]. Front: {You passed!}
thanks card, front {thank you!!} inside [for everything. Mia]
Design a social post that announces the launch of our new product. Ask me what it is and who it is for before you start.
Lay out a photo book from my pictures, with quiet pages and short captions. Help me choose an order that tells the story.
Build a short presentation that makes the case for an idea in ten slides. Ask me about the idea, the audience and the decision I need.
Design a folded greeting card for someone I care about. Help me find the right words for the inside.
Create store screenshots for my app, each with one clear promise. Ask me for the screens and what people love about it.
Design a poster that can be read from across the street. Ask me what it announces, when and where.
Mach einen Post für unser neues Produkt. Frag mich zuerst, was es ist.
Gestalte ein Plakat, das man von weitem lesen kann. Frag mich nach Ort und Zeit.
An Instagram carousel, five cards, on {how we roast our coffee}…
Business cards for an {architecture studio}, letterpress on grey board…
App Store screenshots for a {sleep tracker}, dark, one promise each…
A poster for a {jazz night} on [12 June], big type, two colours…
A YouTube thumbnail: {I lived on a boat for a year}…
A product video for a {desk lamp}, fifteen seconds, for Reels…
Poster for the {night swim} at [the old lido] on [21 June, 9 pm], [€12]
Post about the {plum bread} that is [back on Saturday]
Invitation for the “{Long Table}” dinner on [30 August, 6 pm]
What can you make for a small museum?
Menu for a {wine bar}, in red
Campaign for the {coffee roastery} in all formats
Postcard about the {new tram line}, in yellow
Bookmark for the “{Slow Reading}” club
Post about the {garden tour} on [Sunday]
A campaign in six formats for the {market}
A poster for a {film about whales}
A poster for a {talk about trees}
{Film night} on [Friday]
{Games evening} on [Thursday], [7 pm]
{Book club} [tonight]
Make us a film about {bread}
A one-minute film about our bike shop {Spoke}
Ein Film von einer halben Minute für unsere {Imkerei}
An Instagram post for our {hotel}, [half a minute from the beach]
Pitch deck for {Parcel}: [problem], [solution], [team]
A post about our {bath house}
A post about the {tide}
birthday card for my nan shes 75 front says {75 and still cheating at bingo} inside says [Happy birthday Nan, lots of love from the four of us] make it funny not cute no cats
card for my brother hes 30 front says {30 and still living at home} inside says [Happy birthday, love Mum and Dad] make it cheeky no cakes
lost cat poster please hes called {Waffle} [ginger with a white tail] [missing since thursday from station road near the park] [very hungry] [dont run after him] [call Sue 01632 960 102] [reward 20 pounds] big letters so people see it from the bus
hallo, brauche ein plakt für unsern {kellerflohmarkt} am [so 9.5. von 10 bis 15 uhr in der Blumenstr. 12-16], [kaffee gibts auch (kaffee 1 €)], [bei regen drinnen]. schön bunt aber nicht kitschig. [anmelden bei Lisa 0221 4710 412]
moin brauche plakat für unser {sommerkino} am [fr 13.8. ab 21 uhr im hof], [popcorn gibts (2€)], [bei regen fällts aus]. dunkel aber nicht gruselig
Thank you card for Ben. Front: {you were right!} Inside: [never again without you. Jo]
Card for Nina. Front: {finally!} Inside: [so happy for you. Paul]
Cinema ad 15 seconds, 16:9, for {Driving School Blitz}.
| 1. “[Nervous?]” ‹(letters shake, then stand still)›
| 2. [First lesson free]
| 3. [Driving School Blitz, Station Road 2, right next to the cinema]
| No music, the cinema does that.
Kinospot 20 Sek., 16:9, für {Bettenhaus Traum}.
| 1. „[Müde?]“ ‹(Schrift wird langsam dunkler)›
| 2. [100 Nächte testen]
| 3. [Bettenhaus Traum, Ringstraße 4]
| Ohne Musik, die macht das Kino.
1. “[Loud?]” ‹(the letters grow)›
1. "[Sleepy?]" ‹(it fades in slowly)›
2. [Two shops] ‹(show both)›
App screenshots for my reading app its called {Chapter} 4 screens dark captions short price is [$1.99 once] [no subscription]
Parents' evening of class 5a, slides: {Parents' evening of class 5a}, [Timetable], [Trip], [Questions]
Presentation for the {parents' evening of class 1b}. Slides: [Welcome], [First reader], [Trip to the farm (9 June, €5)], [Lunch], [Questions]
Präsentation für den {Elternabend der 1a}. Folien: [Begrüßung], [Schultüten], [Ausflug (9. Juni, 5 €)], [Fragen]
Presentation for our {annual meeting}. Slides: [Accounts], [New boat], [Elections]
T-shirt for the quiz team. Front: {Wrong but loud}. Off-white with a thin red line
Grey with a thin line of red
Off-white, ‹with a thin green line›
Black and ‹one line of gold›
Yard sale!! saturday 9-1, 4 Elm Close. [toys], [tools], [books], [one haunted doll]. [cash]
A video for the {pottery studio} with music
A film for our {bike shop} with music and a voice
A reel for the {flower market} with soft music
A clip for the {sailing club} without sound
Ein Video für das {Keramikstudio} mit Musik
Ein Film für unseren {Radladen} mit Musik und Sprecher
A poster for the {spring concert} with large letters
A flyer for the {garden club} with blue flowers
Poster for the {tea house} without photos
A carousel about {our cheeses}
Carousel about our “{Kite Days}” on [Saturday], 3 pages, in green
Karussell über {Brot}, 4 Seiten, in Braun
Poster for the {harbour run}, try again
Create app store screenshots for my app, each with one strong line. Ask me for the pictures and what people like about it.
Design screenshots for an app of mine. Ask me what people love about it.
Create slides for my talk, each with one thought. Ask me for the topic.
lost cat poster please shes called {Biscuit} [grey tabby with white paws] [missing since tuesday from harrow road near the post office] [very shy] [dont chase her] [call Dana 01632 960 144] [reward 50 pounds] big letters so people can read it from the car
hallo, brauche ein plakt für unsern {hofflohmarkt} am [sa 13.6. von 10 bis 16 uhr in der Gartenstr. 22-28], [kafee und kuchen gibts auch (kuchen 2€, kafee 1,50)], [bei regen fällts aus]. schön bunt aber nicht kindisch. [standgebühr gibts keine]. [anmelden bei Moni 0221 4710 486]
Hi, could you make a square post for our bakery (Crumb & Daughters)? {From 2 March we have new opening hours}:
|
| [Mon closed]
| [Tue–Fri 7–18]
| [Sat 7.30–14]
| [Sun 8–12 (bread and rolls only)]
|
| Warm, a bit old fashioned. Our handle is [@crumbanddaughters]. Please don't write "exciting news".
Ein Post mit Zitat für unser Hospiz-Café: „{Wer langsam geht, sieht mehr}.“ – [Trude Hansen (1931–2019]). Hochformat 4:5, ganz ruhig, Naturtöne. Kein Logo, kein Aufruf, nichts verkaufen.
Kannst du mir eine Story machen für unseren {Tag der offenen Tür}? [Samstag, 24. Januar, 11 bis 17 Uhr], [Kletterhalle Grip], [Industriestr. 9a, 79111 Freiburg]. [Schnuppern kostet nix], [Schuhe leihen 3 €]. ‹Unten bitte Platz lassen für den Link-Sticker›.
ich muss ein referat über {bienen} halten klasse 7 brauche 6 folien [was sind honigbienen], [der bienenstaat (1 königin, ca 40000 arbeiterinnen, paar hundert drohnen]), [bienentanz], [warum bienen wichtig sind], [gefahren], [quellen]. nicht so viel text und keine gruseligen nahaufnahmen pls. Name: [Mila Schröder 7b]
Make a 4-slide deck for Monday's meeting from this, ‹one chart if you can›:
|
| Region	Q1	Q2	Q3	Q4
| [North	120	135	128	160]
| [South	98	91	104	110]
| [Online	210	260	305	390]
|
| [(in k€)] Title "{2025 in numbers}". Sober, dark text on white, no stock photos.
need store screenshots for my budgeting app its called {Enough} 4 screens dark mode look captions short you can write them dont promise people will get rich price is [$2.99 once] [no subscription]
hoodie mockup, black, text on back says {DO NOT DISTURB}, nothing on front
We need ads in 300×250, 728×90, 160×600 and 1080×1350 for "{After Hours}" at [the Foundry Museum]. [Every first Thursday, 18:00–22:00], [CHF 18], [under 26 free]. [foundrymuseum.ch]. One idea, four sizes. Night colours.
Kinospot 15 Sek., 16:9, für {Optik Sander}.
| 1. „[Unscharf]?“ (‹Schrift erst unscharf, dann scharf›)
| 2. [Sehtest ohne Termin]
| 3. [Optik Sander, Marktplatz 2, gleich neben dem Kino]
| Ohne Musik, die macht das Kino.
Product teaser, square, 15s
| 0–3s: {It folds}.
| 3–6s: [It floats].
| 6–10s: [It fits under your bed].
| 10–15s: [The Otter kayak. £649. Out 1 June].
| hard cuts, upbeat music, teal
Business card, 85 × 55 mm, 3 mm bleed, both sides.
| Front: {Joost van der Berg}, [Structural Engineer]
| Back: [van der Berg & Daughters Ltd, 27b Wharf Street, Leeds LS2 7EQ], [+44 113 496 0182], [joost@vdberg-eng.co.uk]
| Grey and one line of yellow. The v stays small!
birthday card for my nan shes 90 front says {90 and still winning at cards} inside says [Happy birthday Nan, love from all eleven of us] make it funny not cute no balloons
728x90 web banner: {Free delivery over €50 until Sunday}, [tinroof.shop], button "[Shop now]"
Flyer A5 {Preisliste Salon Haargenau}
|
| [Damen: Waschen/Schneiden/Föhnen 48 €, Farbe ab 55 €, Strähnen ab 70 €]
| [Herren: Schneiden 29 €, Bart 14 €]
| [Kinder bis 10: 18 €]
|
| [Di–Fr 9–18, Sa 9–14 Uhr]
| [Termine: 040 66969 120 oder haargenau-hh.de]
|
| modern, schwarz weiß, ohne bild
Presentation for the {parents' evening of class 3b}. Slides: [Welcome], [Timetable], [School trip to the zoo (12 June, €8)], [Homework rules], [Questions]
Aushang fürs Treppenhaus: {Am Dienstag, 4. Februar, wird von 9 bis 12 Uhr das Wasser abgestellt}. [Bitte vorher Eimer füllen]. [Hausverwaltung Krings, 0221 9987 12]
Could I get a bookmark with the line "{So we beat on}" and our shop's name, [Harbour Books], underneath? ‹Off-white with a thin navy line›
{Yard sale}!! [sunday 9-2], [14 Birch Close]. [records, tools, baby stuff, one slightly haunted mirror]. [cash or trade]
Poster for our {street party}: [food, music, friends]. [4 July]
We're a small bakery in Leeds and need an A3 poster we can print at home for our {sourdough weekend}, [14 and 15 March]. "[Baked by hand]" below. ‹It's a bit 70s›. Please use brown and don't say "cheap"
So my mum runs a bed and breakfast near Whitby and wants a little card for the rooms. {Breakfast 8 to 9.30}, [checkout at 11], [wifi password is seagull77], and [please don't feed the actual seagulls]. Something seaside-y
A4 poster, landscape. Title: {Repair, don't replace}. Date: [14 November]. Time: [1–5 pm]. Place: [Makerspace, Unit 9]. [We fix phones, toasters and zips].
URGENT need a flyer by 5pm!!! {Grand Opening} [Friday], [free coffee 8-10], [Bean There, 42 High Street]
We'd love an Instagram post for our dog Olive who just became a therapy dog. {Congratulations Olive!} [She starts on Monday at St. Jude's hospital]. Pink and gold
Can you lay out a one page CV header? Name: {Ravi Menon}, [Data analyst], [Leeds], [ravi@menon.dev]
Poster series for the climbing gym, 3 posters: "{Fall, get up, chalk up}", "[Nobody looks cool on a slab]", "[The wall doesn't care]". Concrete grey with one neon colour
hey there! i'm organising a {beach clean up} on [saturday 8th may]. [meet at the lifeguard hut at 9], [gloves and bags are provided], [bring sunscreen]. [afterwards there's chips for everyone]. can you make something shareable?
Wedding menu, two languages no need, just English. [Starter: tomatoes and burrata]. [Main: lamb or aubergine]. [Dessert: pavlova]. Name of the couple: {Imogen & Dele}. Date [3 July 2027]
Our accountant says we need a notice that {prices go up}. [From 1 March]: [coffee £3.20], [cake £3.80], [soup £6]. [We're sorry, so is the oat milk]. Make it look friendly
Business cards for a [beekeeper] called {Tilda Marsh}. [tildamarshhoney.co.uk]. Yellow, ‹hexagons would be cute›
Make a video for my food truck, 15 seconds. {Smoke.} [Fire.] [Bread.] [Find us at the harbour every Friday]. loud and hungry
poster for the [school musical] "{Little Shop of Errors}" [4 to 6 march 7pm] [main hall] [tickets at reception £5 kids £3] make it green and creepy but fun
App store pictures for {SoberOctober} app: [Count your days], [See what you save], [Ask a friend for help]. Teal, no beer pictures
Invitation to our vow renewal. {Still yes.} [Fran and George, 20 years later]. [Saturday 12 June, 4 pm], [the same old garden]. [No gifts, just stories]
I need a {price list} for my [tutoring]: [Maths 25 an hour], [Physics 28 an hour], [Exam week 35]. [First lesson free]. [Call 07700 900 262]. White and navy
Kannst du mir ein Poster fürs Kinderzimmer machen? {Elif ist die Chefin hier}. ‹Mit Löwe›, Gelb
{Unsere Kita sucht Erzieherinnen und Erzieher!} [Ab August, 30 Stunden], [tolles Team], [noch bessere Kinder]. [Bewerbung an leitung@kita-wolke.de]. Bitte als Plakat und als Insta-Post, fröhlich aber seriös
Brauche für morgen ein Schild an der Praxistür: {Heute ab 12 Uhr geschlossen}. [Vertretung: Dr. Sommer, Marktplatz 5]
Bitte eine Einladungskarte für Opas 85. Geburtstag. Vorne: {85 Jahre und noch auf dem Rad}. Innen: [Sonntag, 14. März, 12 Uhr], [Gasthof Hirsch]. [Es gibt Rouladen].
Wir brauchen eine {Speisekarte} für unser [Vereinsheim], A4: [Bratwurst 3 €], [Kartoffelsalat 2,50 €], [Bier 0,5 l 3 €], [Apfelschorle 2 €]. [Öffnungszeiten: nach dem Training]. Vereinsfarben rot-weiß
Präsentation Abschlussarbeit, 8 Folien: [Fragestellung], [Stand der Forschung], [Methode], [Ergebnisse], [Diskussion], [Grenzen], [Ausblick], [Danke]. Titel „{Wie Krähen Werkzeuge teilen}“, [Lena Marquardt]. Wenig Farbe
Vermietung: {Ferienwohnung Möwe}, [4 Personen], [2 Minuten zum Strand], [ab 75 € pro Nacht]. Anzeige quadratisch, hellblau. [Telefon 04791 555 12]
{Mietgesuch!} [Junge Familie (2 Lehrer, 1 Baby, 0 Schlagzeug) sucht 4 Zimmer in Bonn]. [Bis 1.400 € warm]. [familie.kern@example.de]. Bitte als Zettel ‹mit Abreißstreifen›
Plakat für unser {Erntedankfest} am [4. Oktober]. [10 Uhr Gottesdienst], [11.30 Uhr Mittagessen], [14 Uhr Kinderprogramm]. [Wer kann, bringt einen Kuchen mit]. Herbstlich, bitte keine Comic-Kürbisse
Quick poster for the break room fridge cleanout: {Everything unlabelled goes on Friday at 4}. [Yes, even the mystery jar].
Make a certificate: {This is to certify that Poppy Lane finished all her vegetables}. [Signed, Dad]. Very official
I run walking tours. {Ghosts of Ghent}, [every night at 9], [meet under the belfry], [€12], [kids under 8 might cry]. Flyer in black and green
Our village is getting a new bus and we want people to actually use it. {Line 12}, [every hour from the church to the station], [first week free]. Poster for the noticeboard and something for Facebook
Design a sheet for our charades night with these words: {moonwalk}, [tax return], [jellyfish], [job interview]. Big letters, one colour
Hello! My name is Bea and I'm 9. I want a poster for my {lemonade stand}. [It costs 40p] and [the money is for the donkeys].
we're the scouts. {camp} is [2-9 august at lake vern]. [180 euros]. packing list: [sleeping bag, torch, rain jacket, no phones]. [parents meeting 12 june 7pm]. make it a flyer pls
Make an infographic for runners: {Sleep 8 hours}, [Eat before you're hungry], [Stretch after, not before], [Rest days count]. Turquoise
Two-minute pitch as slides. Name: {Snailmail}. [We bring letters back]. [12,000 subscribers]. [€4 a month]. [Looking for two co-founders]
Hallo liebes Team, wir feiern 10 Jahre [Repair-Café] und hätten gern ein Plakat. {10 Jahre gegen die Tonne}. [Samstag, 8. Mai, 14 bis 18 Uhr], [Alte Schule]. [Mit Musik und Waffeln]. Liebe Grüße, Jutta
Kannst du aus diesem Text einen Aushang machen: {Wegen Wespen ist der Spielplatz bis Donnerstag gesperrt}. [Bitte nicht füttern].
Karte für den Nachbarn. Vorne: {Danke fürs Gießen}. Innen: [Die Tomaten leben noch. Wir auch. Familie Ost]
Plakat [Lesung Marta Kroll]: „{Der letzte Fahrplan}“, [Donnerstag 20 Uhr], [Buchhandlung Fuchs], [8 €, ermäßigt 5 €]. ‹Ein Bahnhof im Nebel wäre schön›
Visitenkarten für zwei Leute: {Kim Vogel}, [Bühnenbild] und [Lou Winter], [Kostüm]. [Studio Vogelwinter, Leipzig]. Lila
Unser Schwimmbad hat {neue Zeiten} und keiner weiß es. [Mo–Fr 6.30–21 Uhr, Sa/So 8–19 Uhr], [montags Warmbadetag]. Bitte groß, das hängt draußen
{Umzugshelfer gesucht!!!} [Samstag 9 Uhr], [3. Stock ohne Aufzug], [Pizza und ewige Dankbarkeit]. Schick das als Story-Bild
banner für twitch: {nachteule_87} [live di und do ab 20 uhr]. lila schwarz
Wir bieten {Ferienbetreuung} an. [Wald, Werkstatt, Wasserschlacht]. [6 bis 10 Jahre], [95 € pro Woche]. [Anmeldung bis 1. Juni unter ferien@holm.example]. Flyer, bunt
Poster to remind people to {vote on Sunday}. [Your voice is free. Use it.] [Polling stations open 7am to 10pm]. No party colours please
Sign: {Slow down}. [Ducks crossing]
Card. Front: {We did it}. Inside: [Ten years of us. Here's to ten more. Yours, Sam]
Card for the postman. {Thank you for every letter}. [Merry Christmas. The Lindens]
Invitation: {Dinner at ours}. [Friday, 8 pm]. [Come hungry]. [No need to bring anything]
Post: {Winter break}. [We're back on 8 January]. [Stay warm]
Video, 10 seconds: {Rain.} [Boots.] [Puddle.] [Joy.]
Deck: {Three risks}. [Weather], [Prices], [People]
Certificate: {Best neighbour of Elm Street}. [Awarded to Mr Otis]. [For shovelling our snow]
Notice: {The cat is not lost}. [He just doesn't like you]
Plakat: {Kuchenverkauf}. [Freitag um zwölf]. [Alles 1 €]. [Bitte Kleingeld mitbringen]
Schild: {Langsam fahren}. [Enten kreuzen]
Karte. Vorne: {Geschafft}. Innen: [Zehn Jahre wir. Auf die nächsten zehn. Dein Sam]
Karte für die Postbotin. {Danke für jeden Brief}. [Frohe Weihnachten. Familie Linden]
Einladung: {Essen bei uns}. [Freitag, 20 Uhr]. [Kommt hungrig]. [Ihr müsst nichts mitbringen]
Visitenkarte: {Leo Hart}. [Schlüssel und Schlösser]. [Tag und Nacht]. [0171 555 0104]
Post: {Winterpause}. [Ab 8. Januar sind wir wieder da]. [Bleibt warm]
Post: {Neu hier?} [Der erste Kaffee geht auf uns]
Story: {Einlass ab 20 Uhr}. [Wir sehen uns]
Video, 10 Sekunden: {Regen.} [Stiefel.] [Pfütze.] [Glück.]
Folien: {Unser Jahr}. [Neues Team], [Neues Büro], [Gleicher Kaffee]
Banner: {Willkommen zurück, Nina}. [Du hast gefehlt]
Etikett: {Feigenmarmelade}. [Von Lou gekocht]. [Bald essen]
Urkunde: {Bester Nachbar der Ulmenstraße}. [Für Herrn Otis]. [Weil er unseren Schnee geräumt hat]
Aushang: {Der Kater ist nicht weg}. [Er mag euch nur nicht]
Album release: "{Tin Roof Rain}" by [The Porch Lights]. [12 vinyl tracks], [out 2 October]. Insta square. Rusty red
Design our food festival map header. {Taste the Tyne}. [30 stalls, 3 stages, 1 river]. [5 & 6 June]
Could you quickly do something for the lift: {Dear neighbours, the drum kit is leaving on Friday}. [You're welcome]. [Flat 3B]
Pub {menu}, one page: [Pie of the day 11], [Fish and chips 13.5], [Chickpea curry 10], [Sticky toffee pudding 6]. [Kitchen closes at 9]. [Quiz on Thursdays]. Old pub look, dark green
A flyer that explains our {bike bus}. [Kids ride to school together]. Stops: [Oak Road 7.45], [Park Gate 7.55], [School 8.10]. [Helmets on!] [Parents join by WhatsApp 07700 900 505]
Thank-you note for wedding guests: {You came, you danced, you broke a chair}. [Thank you]. [Ada & Tom]. Cream, thin letters
school disco poster {school disco} [friday 7 till 9] [year 5 and 6 only] [£2 with a drink and a glow stick] [dress bright]
{school disco} poster [friday 6 till 8] [all years] [£1 with crisps] [wear something silly]
Wine evening invite for clients. {A red, a white and a very long cheese}. [11 November, 19:00], [Hall 2]. [Please reply by 1 November]. Burgundy, elegant
Hallo! Wir sind die {Nähstube} und [haben wieder offen]. [Dienstags 17 bis 20 Uhr], [Hinterhaus, bitte klingeln bei Stich]. Ein Plakat in A4 wäre super, gern Altrosa
{Wirtshauskarte}, eine Seite: [Schweinebraten 14,50], [Forelle 17], [Kässpätzle 11,90], [Apfelstrudel 6]. [Küche bis 21 Uhr]. [Donnerstag Stammtisch]. Bayerisch, aber ohne Rauten
Unser {Fahrradbus}: [Kinder fahren zusammen zur Schule]. Haltestellen: [Eichenweg 7.30], [Parktor 7.40], [Schule 7.55]. [Helm auf!] Flyer für Eltern, A5, leicht verständlich
Danke an die Hochzeitsgäste: {Ihr wart da, ihr habt getanzt, ein Stuhl ist kaputt}. [Danke!] [Ada & Tom]. Creme, dünne Schrift
Banner für den Marathon: {Lauf, Lena, lauf!} [Du hast es fast geschafft (gelogen)]
{Disco} Plakat für die Grundschule [freitag 17 bis 19 uhr] [nur klasse 3 und 4] [eintritt 2 euro mit getränk und knicklicht] [bunt anziehen]
Weinabend für Kunden, Einladung: {Ein Roter, ein Weißer und sehr viel Käse}. [11. November, 19 Uhr], [Halle 2]. [Um Antwort bis 1. November wird gebeten]. Bordeaux, edel
{Programmieren für Omas!} [Montags 10–12 Uhr], [Stadtbücherei], [kostenlos, mit Kuchen]. Große Schrift bitte, Lila
{Stadtfest}-Programm A3: [Freitag 18 Uhr Eröffnung, 20 Uhr Blechlawine]. [Samstag 11 Uhr Kinderzirkus, 21 Uhr Feuerwerk]. [Sonntag 10 Uhr Gottesdienst]. [Eintritt frei]. Blau-gelb
Kann jemand bitte das Schild neu machen? {Eingang um die Ecke} [(wirklich!)]. ‹Pfeil nach rechts›
Speed-Dating für Bücher. {Sieben Minuten, sieben Bücher}. [14. Februar, 18 Uhr], [Bücherei am Markt]. Rot, aber ohne Herzen
Tauschregal im Treppenhaus: {Nimm was, lass was, lass das Licht an}. Freundlich, A4
Swap shelf in the hallway: {Take one, leave one, leave the light on}. Friendly, A4
Sign for the studio door: {Knock, wait, be kind}. Small
Poster: {Sing badly, sing together}. [Karaoke, Friday 9 pm], [The Crown]. Pink
Postcard: {We came, we saw, we ate}. [Greetings from Naples]
Postkarte: {Wir kamen, sahen und aßen}. [Grüße aus Neapel]
Banner: {Run, Ada, run!} [Only nine miles to go]
A card for the coach. {You shouted, we ran}. [Thank you for a great season]. [Under 12s]
Karte für die Trainerin. {Du hast gerufen, wir sind gerannt}. [Danke für die Saison]. [Deine U12]
Poster for the elevator: {Dear neighbours, the piano arrives on Saturday}. [It will be loud from 9 to 10]. [Sorry! Flat 2A]
Aushang: {Liebe Nachbarn, am Samstag kommt das Klavier}. [Von 9 bis 10 Uhr wird es laut]. [Entschuldigung! Wohnung 2A]
CAN SOMEONE DO A FLYER FOR {BINGO NIGHT}. [TUESDAY 7PM]. PINK
Our Year 6 play is {The Wizard of Oz and Ends}. [Thursday 8 July at 6 in the gym], [tickets £4], [no crying babies, crying parents welcome]
Make me a LinkedIn post that says I'm looking for work. {Open to work}: [Product designer, 8 years], [Berlin or remote]. Portfolio: [mjones.design]. Professional but with a little joy
Wedding sign: {Pick a seat, not a side}. White and eucalyptus
{Jingle Ball!} [Saturday 12 December]. [Doors 8]. [The Assembly Rooms]. [£25 incl. dinner]. [Black tie or best jumper]. Gold on dark green please
Plakat {gesucht wird ein Portemonnaie}, [braun], [verloren Montag in der Linie 6], [bitte melden 0157 555 0199], [Finderlohn]. schlicht
{Endspiel der Kneipenliga!} [Zum Hirsch gegen Alte Post], [Sonntag 11 Uhr], [Mühlwiese]. [Verlierer zahlt das Mittagessen]. Plakat A3 grün
LinkedIn: {Ich suche einen Job}. [Produktdesignerin, 8 Jahre Erfahrung], [Berlin oder remote], [mjones.design]. Professionell mit einem Hauch Freude
{Kita schließt am Freitag um 15 Uhr!} [Bitte Ersatzsocken mitbringen]. Gelb, A4, ‹gerne mit Symbolen›
Unsere Firma wird 20. Wir sagen danke mit einer Karte: {20 Jahre und kein Meeting ohne Kekse}. [Danke für Ihr Vertrauen]. [Ihre Lindner GmbH]. Dunkelblau, hochwertig
{Wanderung für Singles}, [9. Mai], [12 km], [Start 10 Uhr am Wanderparkplatz Eichelberg], [Gesprächsstoff wird gestellt], [8 €]. Flyer, aber bitte nicht so verzweifelt aussehen lassen
{Sitzen ist das neue Rauchen}. [Rückenkurs], [montags 17.30 Uhr], [Raum 5], [Matten vorhanden]. [Betriebsarzt Dr. Yavuz]. Plakat fürs Büro, schlicht und modern
Mach ein Banner, 3 Meter: {Willkommen im Team, Azubis 2027!} Firmenfarben Petrol und Weiß
Wunschzettel-Vorlage für Kinder: {Lieber Weihnachtsmann}, [ich wünsche mir ____]. [Und für meine Schwester ____]. A4, rot und grün, zum Ausmalen
{Wir verlosen 2 Karten fürs Derby!} [Kommentiert eure Lieblingskurve]. [Bis Freitag 12 Uhr]. [Sport Krause]. Insta quadratisch
Bitte Schild: {Hunde dürfen rein, Fahrräder nicht}, [Schwiegermütter nach Absprache]
{Final of the darts league!} [The Swan against The Bell], [Thursday 8 pm]. Poster A3
{Sitting is overrated}. [Back class, Mondays 5.30 pm, Room 5]. [Mats provided]. Poster for the office, plain
{We're giving away two tickets!} [Comment with your favourite song]. [Until Friday noon]. Square post
{Rettet das Rex!} [84 Plätze, 1 Projektor, 0 Geld]. [Spenden bis 30. Juni auf rettetdasrex.example]. Bild für die Spendenseite
Menu for a funeral tea: [Sandwiches], [Victoria sponge], [sherry]. {In memory of Edith Crane}, [who hated fuss]. Quiet, cream
an ad for my {cello lessons} pls, [for grown ups who always wanted to]. [tuesdays and thursdays], [£35], [first lesson free], [Hanna, 07700 900 299]
Wir machen einen Podcast über Moos. Cover: {Langsam, aber grün}. [Mit Ute und Pär]
We make a podcast about rain. Cover: {Wet, but happy}. [With Jo and Lin]
Invitation for the tree planting: {Dig with us}. [Saturday 13 November, 10 am], [north gate]. [Spades provided, enthusiasm not].
short clip for instagram 8 sec: {snow?} [we're open]. [ski hire müller]
10 Folien für meinen Vortrag über Pilze: [Was ist ein Pilz], [Myzel], [Sporen], [Speisepilze], [Giftpilze], [Verwechslungen], [Sammelregeln], [Rezepte], [Fragen]. Titel: {Hut ab!} Erdfarben
Blutspende an der Uni. {Spenden, Keks essen, Held sein}. [9. und 10. März], [Mensa]. Rot
{Abschied von Noor!} [Sie geht nach Toronto]. [Donnerstag 18 Uhr], [Dachterrasse]. [Bringt eine Erinnerung mit, keine Geschenke]. Einladung per Mail, warme Farben
{Waschsalon Schaumschläger} [eröffnet!] [Waschen 4 €], [Trocknen 1 €], [Klatsch gratis]. [6–23 Uhr]. 50er-Jahre
Familienzeitung: {Der Hollerbote}, [Ausgabe 14], [Winter]. Sieht aus wie eine alte Zeitung
Geschenkgutschein: {Ein Tag mit Opa in der Werkstatt}. [Gilt immer]. [Schokolade inklusive]
Design a poster for our {mushroom walk}. [Look, don't lick]. [17 October, 9 am], [Birch Wood car park]. [Guide: Dr Flora Penn]. [£12, baskets welcome]. Autumn colours
Facebook event cover please, {Northside Community Choir}, [Summer Sing], [20 June, 6pm], [bandstand]
hi! birthday poster for {grandma}, [90 years young], ‹photos come later so leave some frames empty›. [love from 4 kids, 9 grandkids, 1 dog]
Our hotel needs door hangers. One side: {Please clean my room}. Other side: [Still dreaming]. Dark blue, brass
Poster announcing {results of the cake competition}: [1st Moira (lemon drizzle)], [2nd Tariq (date loaf)], [3rd Sue (something green)]. Village hall colours
we want to rent out our {barn for weddings}. [80 guests, own kitchen, sheep as witnesses]. [from £900 a day]. [visits by appointment 01632 960 222]. flyer, rustic
Simple business card for my husband, he repairs clocks. {Paul Ostrowski}, [Clocks repaired, patience included], [01632 960 919]
make a story about our sold out show, {extra date: 9 may}. [tickets friday 10am]
{Pilzwanderung!} [Gucken, nicht lecken]. [17. Oktober, 9 Uhr], [Parkplatz Birkenwald], [mit Dr. Flora Penn], [12 €, Körbe willkommen]. Plakat in Herbstfarben
Vortragskarte: {Aisha Rahimi}, „[Warum Karten lügen]“, [Samstag 14 Uhr, Bühne 2]. Quadratisch, Gelb-Schwarz
Omas 90. Geburtstag: {90 Jahre jung}. ‹Fotos kommen später, bitte Rahmen frei lassen›. [Von 4 Kindern, 9 Enkeln und 1 Hund]
Türhänger fürs Hotel. Eine Seite: {Bitte aufräumen}. Andere Seite: [Ich träume noch]. Dunkelblau mit Messing
{Scheune für Hochzeiten} [zu vermieten]. [80 Gäste, eigene Küche, Schafe als Trauzeugen]. [Ab 900 € am Tag]. [Besichtigung nach Absprache 04321 555 22]. Flyer, rustikal
{Saunaregeln} A3: [Erst duschen]. [Handtuch unter alles]. [Höchstens 15 Minuten]. [Schweigen ist Gold]. Holzfarben
Unsere Band spielt auf [dem Dorfplatz], [kein Eintritt, aber Hut]. {Die Fünf Uhr Tees}, [Samstag 17 Uhr]. Poster retro
{Neue Brotsorte!} [Der dicke Karl]. [Roggen, 2 kg, 7,80 €]. [Nur freitags]. Post für unsere Bäckerei, mehlig-warm
Winners of the quiz: {Quiz winners}: [1st The Owls], [2nd Team Tea], [3rd Us]. Poster, gold
{Siegerehrung}: [1. Die Eulen], [2. Team Tee], [3. Wir]. Aushang, Gold
App store screenshots for {Moonbean}. Captions: [Plan the week], [Cook once], [Eat thrice]. Green
Screenshots for our hiking app {Upside}: [Find a path], [See the weather], [Get home before dark]
Store pictures for my dictionary {Wordy}, 4 of them:
| 1 [Look it up]
| 2 [Hear it]
| 3 [Say it]
| 4 [Works on a plane]
| yellow, I'll add the screens later
App-Store-Bilder für {Mondbohne}. Texte: [Woche planen], [Einmal kochen], [Dreimal essen]. Grün
Store-Screenshots für meine Lern-App „{Paukfuchs}“: „[Fünf Minuten am Tag]“, „[Ohne Werbung]“, „[Auch im Flugzeug]“
Menu for {Café Moon}
|
| [Cakes]
| [Plum cake 3.2]
| [Poppy seed cake 3.6]
|
| [Drinks]
| [Tea 2]
| [Cocoa 3]
Price list {Bike hire}
| [Hour 4]
| [Day 15]
| [Week 60]
| [Helmet free]
5 slides for {our trip}
| - [The bus]
| - [The beach]
| - [The storm]
| - [The way home]
Timetable for the wall
| {Swimming lessons}
| [Mon 4 pm beginners]
| [Wed 4 pm seals]
| [Fri 5 pm sharks]
party invite for max {max is turning 5!!} [saturday 3pm] [bouncy castle]
party invite for ella hes her dad {ella turns 8} [friday 4pm at the pool]
Wedding programme
|
| {Lin & Noor}
| [Ceremony 2 pm]
| [Cake 3 pm]
| [Dancing 8 pm]
| [Taxis midnight]
Shopping list for the fridge, big letters: {Milk}, [Bread], [Patience]
Checklist: {Before you leave}. [Lights], [Windows], [Cat]
Checkliste: {Bevor du gehst}. [Licht], [Fenster], [Katze]
Poster for the {autumn market}
|
| [Sunday 4 October]
| [10 to 2]
| [Old school]
| [Apples, cheese, wool]
Flyer {Seed shop}
| [Mon–Fri 9–5]
| [Beans, herbs, flowers]
Aushang {Bauernladen}
| [Mo–Fr 9–17 Uhr]
| [Brot, Milch, Wurst]
Poster for the {craft fair}
| [Village hall]
| [Pots, prints, jumpers]
| [Tea and scones]
new {price list} for the salon please!! [wash and cut 32], [colour from 50], [kids 14]. [cash only]. pastel look
hiya, can you do a notice for the shop door, {we are opening late on Monday at 11} [because of the delivery], [sorry], [normal hours from Tuesday]. something friendly
hallo hier ist Sabine vom Kiosk, mach mal bitte ein Schild für die Tür {wir schließen heute schon um 14 Uhr} [wegen Inventur], [morgen wieder normal]. was Nettes
can you do a sign for the window, {we are closed all next week} [for the new floor], [back on the 8th]. simple
Bitte ein Schild für die Tür, dass {wir am Freitag geschlossen haben}. [Samstag wieder ab 9 Uhr]. Bäckerei [Hinrichs]
Kannst du ein Plakat machen, dass {die Waschmaschine kaputt ist}? [Der Techniker kommt am Dienstag]. [Bitte solange die im Keller nehmen]. Danke
Please make a poster that tells people {the lift is out of order}. [Use the stairs on the left]. [Back on Friday]. Clear, red
Please do a notice that {the printer on floor 2 is broken}. [Use the one by the kitchen]. [IT, ext. 300]
{The water is off on Tuesday from 9 to 12}, please make a notice for the tenants. [Fill a bucket the evening before]. [Thank you! The caretaker]
{Der Strom ist am Mittwoch von 8 bis 10 Uhr weg}, bitte mach einen Aushang für alle Mieter. [Kühlschränke zu lassen]. [Die Hausverwaltung]
Dear Sir or Madam, we would be grateful for a poster for our {spring concert}. It will be held on [Friday 23 April at 7 pm in the assembly hall]. [Tickets are available from the school office]. Kind regards, Mrs P. Hollis, Secretary
Good afternoon, would you kindly make an invitation to our {prize giving}? It takes place on [Thursday 8 July at 6 pm]. [Dress is smart]. [Drinks will be served on the lawn]. Yours sincerely, J. Whitcombe
Sehr geehrtes Team, wir benötigen eine Einladung für die {Abschlussfeier der 10. Klassen} am [Freitag, den 25. Juni 2027, ab 17 Uhr]. [Um Abendgarderobe wird gebeten]. [Realschule Am Weiher]. Mit freundlichen Grüßen, i. V. S. Lorenz
Sehr geehrte Frau Kramer, bitte gestalten Sie ein Plakat für unseren {Lesewettbewerb} am [Montag, den 8. Februar, um 9 Uhr]. [Zuhören erwünscht]. Viele Grüße, M. Thiel, Schulleitung
Guten Tag, für den {Infoabend zur Einschulung} am [Mittwoch, den 3. März, 19 Uhr] brauchen wir einen Aushang. [Eltern ohne Kinder, bitte]. Herzlichen Dank und freundliche Grüße, K. Ahrens
{Reminder for all staff} (A4):
| - [Badges must be visible]
| - [Lock the back door after 6]
| - [Bins go out on Mondays]
| Signed, [the front desk]
| Plain font
{House rules} for the youth club:
| - [Be kind]
| - [Shoes off on the sofa]
| - [Ask before you film anyone]
| colourful, big
hey we finally got a show!! band = {Cold Spaghetti}. venue = [the Loft]. date = [oct 9]. [doors 7]. [6 quid]. poster should look like a ransom note
who: {The Tin Uncles}
| what: [farewell gig]
| where: [Dockers Club]
| when: [sat 20 feb, 8pm]
| how much: [5 in advance, 7 on the door]
| poster a3, black and red
What: {Jumble sale}
| When: [Saturday 13 March, 10 am]
| Where: [Scout Hut, Mill Lane]
| Bring: [bags and small change]
| Flyer please, something cheerful
Was: {Spieleabend}
| Wann: [jeden letzten Freitag, 19 Uhr]
| Wo: [Gemeindesaal]
| Mitbringen: [Lieblingsspiel und Knabberzeug]
| A4, nicht zu brav
event: {Winter Swim}
| date: [1 January, noon]
| place: [Pier 3]
| cost: [free, donations to the lifeboats]
| make an instagram post, icy blue
Cover for our EP "{Salt Flats}", artist name is [Juno Vale], square, it comes out in May but no date on the cover please
Cover for my mixtape: {Night Bus}. Artist is [DJ Ferro]. purple and grainy
Albumcover „{Im Treppenhaus}“, Künstlername [Lou Sommer], quadratisch, das Datum bitte nicht drauf
Business card. Front: {Prof. Simon Achebe}, [Consultant Cardiologist]. Back: [Harley Court Clinic], [12 Harley Court, London W1G 2AB], [s.achebe@harleycourt.example], [+44 20 7946 0455]. Grey, restrained.
Visitenkarten: Vorderseite Name {Jonas Riedel}, [Garten- und Landschaftsbau]. Rückseite Adresse [Feldweg 11, 31582 Nienburg], [Telefon 05021 555 018], [info@riedel-garten.example]. Grün
Visitenkarte bitte: [Zahnarztpraxis] {Dr. Elif Aksoy}, [Implantologie], [Marktplatz 2, 97070 Würzburg], [Tel. 0931 555 0122]. Weiß und Mint
We need a one-page sign for the waiting room. Text: "{Please tell us if you have waited longer than 30 minutes.}" Our practice's name, [Mill Street Surgery], should stand at the bottom. Light green.
Notice for the lobby. Text: "{Parcels can be collected until 8 pm.}" Our name, [Elm Court Management], goes underneath. Grey.
Präsentation für neue Mitarbeiter zum Thema {Arbeitssicherheit}: 1. [Wo sind die Notausgänge?] 2. [Schutzkleidung] 3. [Heben ohne Rückenschmerzen] 4. [Wen rufe ich an?] [Sägewerk Holzmann]. Bitte gut lesbar, ohne Clipart
Presentation for new volunteers on {first aid}: 1. [Stay calm] 2. [Call 112] 3. [Check breathing] 4. [Who has the key to the cupboard?] Simple, red and white, no photos of blood
Slides for the parents about {screen time}: 1) [How much is normal?] 2) [What helps] 3) [Questions]. Keep it short, same colours as the website
my son turns 5 on [sunday the 9th] and wants a {dinosaur party}, can you do an invitation! [3 till 5.30 at ours, 8 Larch Close], [wellies please], [there will be mud]. his name is [Ivo]. [text me back, Ruth 07700 900 134]
my little girl is going to be 4 and wants a {mermaid party}, invite please. [saturday 10 july 2 to 4], [the paddling pool in our garden, 5 Mill Rise]. her name is [Bea]. [rsvp Tom 07700 900 921]
meine Tochter wird 8 und wünscht sich eine {Pferdeparty}, Einladung bitte! [Samstag der 17. von 14 bis 17 Uhr], [Reithof Lindner], [Helm haben wir]. sie heißt [Marie]. [Antwort an Julia 0171 555 0166]
mein Sohn feiert am [Sonntag] seinen {6. Geburtstag}, Einladung mit Piraten. [15 bis 18 Uhr bei uns, Deichweg 9]. Er heißt [Fiete]. [Sagt bis Donnerstag Bescheid: 0160 555 0171]
Einladung zum {5. Geburtstag von Mathilda}, Thema [Zirkus]. [Am 3.7. um 14.30 Uhr bei uns im Hof, Gartenweg 6]. [Abholen bitte um 17.30 Uhr]. [Rückmeldung bis Freitag: 0151 555 0125]. Nicht so rosa bitte, sie mag Grün
Einladung zum {8. Geburtstag von Linus}, Motto [Weltraum]. [Samstag, 5. Juni, 15 Uhr, Sternwarte]. [Warme Jacke mitbringen]. Dunkelblau ‹mit Planeten›
Einladung für {Emmas Einschulungsfeier}. [Samstag, 7. August, 11 Uhr, Grundschule Nord]. [Danach Grillen bei uns]. Sie mag Einhörner, aber nicht übertreiben
It's my daughter's {naming day} on [the 6th of June at noon in Holm Park], [then cake at our house]. Her name is [Freya Louise Hart]. Need an invite for WhatsApp. Soft yellow
certificate for my daughter for [swimming her first length]. her name is {Iris}. [signed by grandma]. make it look really official
certificate for my husband for [finally fixing the tap]. his name is {Gareth}. [awarded by the whole family]. gold and silly
Urkunde für meinen Sohn dafür, dass er [drei Wochen ohne Murren Spinat gegessen hat]. Er heißt {Ben}. [Unterschrieben von Mama und Papa]. Sehr amtlich
Pitch deck please. Company: {Brightbin}. One-liner: [waste sorting by camera]. Slides: [Problem], [Product], [Market], [Traction (14 cities)], [Team], [The ask: 2m series A]. Clean, white, our blue is #1144AA
Investor deck, 9 slides. Company name {Fernly}. [We grow ferns that clean the air]. [Problem: offices make people tired]. [Product: a wall of plants]. [Market 4bn]. [Raising €600k]. Contact [mina@fernly.example]. Green, no stock photos
Pitchdeck, Firma: {Rückenwind}. Ein Satz: [Lastenräder im Abo]. Folien: [Problem], [Lösung], [Zahlen (1.200 Abos)], [Team], [Wir suchen 750.000 €]. Schlicht, Orange
Screenshots for the store: [Sleep on time]. [Wake up rested]. [No ads]. The app is named {Lull}. Dark purple
App-Store-Bilder, 3 Stück: [Lies mehr]. [Merk dir, wo du warst]. [Ganz ohne Konto]. Die App heißt {Eselsohr}, Hintergrund Creme
{LET} post for instagram. [8 Quay House], [let in 3 days]. [Do you have a flat to let?] [Call Harper & Lyle 01632 960 518]
{Verkauft!} Post für Instagram. [Doppelhaushälfte in Lindhausen], [nach 9 Tagen]. [Auch verkaufen?] [Rautenberg Immobilien 0211 555 0190]
{NEW} post: [three lamps from the Harbour range], [from €49]. [See them in the shop]. Bright
{Voucher for 30 euro} for my bike shop. [Radhaus, Bahnhofstr. 4]. [Valid until the end of 2028]. Green please
{Gutschein über 25 €} für meinen Blumenladen. [Blüte & Blatt, Marktgasse 3]. [Gültig bis Ende 2028]. Zartgrün bitte
Voucher for [my brother]: {one weekend of babysitting}. [valid any time but New Year's Eve]. [love, Nell]. funny
Banner for our running club, 2 x 1 m: {Slow is welcome}. [Tuesdays 6.30 pm, Harbour gate]. [Holm Runners]. blue & orange stripes
Hey! Could you make a video for the photo booth at our party? 10 seconds, landscape. Text: "{Smile or don't.}" then "[Push the green button]". Thank you x
Ein Reel für meinen Nähkurs: „{Sechs Abende. Ein Kleid.}“ [Ab 2. März], [acht Plätze], [160 €], [Link in der Bio]
{Missing} [since Friday evening: our cat Olive] (yes like the fruit). [Small], [black with a white chin], [has a bell on her collar]. [Last seen Quarry Road]. [She's friendly but easily scared]. Poster pls, [tel 07700 900 377]
{Missing} [since Tuesday: one blue budgie called Kevin]. [Answers to whistling], [has a ring with the number 42]. [Last seen on the roof of the bakery]. [call 07700 900 213]. poster
{Vermisst} [seit Samstag: unsere Schildkröte Erna]. [Etwa 25 cm], [hat einen Kratzer am Panzer]. [Zuletzt gesehen im Rosenweg]. [Sie ist langsam, aber schlau]. Plakat bitte, [Tel. 0176 555 0158]
{FOUND} poster: [white rabbit], [sat in our garden in Mill Lane on 5 May], [eats everything]. [call 07700 900 655 if hes yours]
{Gefunden}: [eine Brille mit grünem Gestell], [lag am Montag auf der Parkbank]. [Abzuholen bei Lehmann, 2. Stock rechts]. Kleiner Aushang
{lost: one red glove}, [knitted by my aunt], [probably on the 14 tram last friday]. [it has a button missing]. please please [call Ines 07700 900 876]
{Suche Klavierlehrer} für [meinen Sohn, 3. Klasse], [1x pro Woche nachmittags], [20 €/Stunde]. [Familie Aydin 0163 555 0144]. Aushang fürs schwarze Brett der Musikschule ‹mit Abreißzetteln›
{Suche Garage} für [mein Motorrad], [Nähe Südpark], [bis 60 € im Monat]. [Jens 0172 555 0113]. Zettel für den Supermarkt
{Dog sitter wanted} for [two lazy greyhounds], [weekday afternoons], [£10 an hour]. [Marta 07700 900 540]. Small card for the vet's noticeboard
From: Priya
| To: Studio
| Subject: Bake sale
|
| Hi there, as promised here is the text for the {bake sale} flyer. [Thursday 4 March, 12 to 2], [the canteen]. [Everything £1], [bring a box]. [All money goes to the hospice]. Could we have it by Monday?
|
| Best, Priya
From: Ole Brandt
| Subject: Poster regatta
|
| Hello, we need a poster for the {autumn regatta}. [Saturday 18 September, start 11 am], [Harbour basin 2]. [Registration at the clubhouse], [€15 per boat]. It has to be printed next week.
|
| Thanks and regards
| Ole
Subject: AW: Flyer
| Hi Jana, danke dir! Hier der Text: {Tauschbörse für Kinderkleidung}, [Sonntag, 14. März, 10 bis 13 Uhr], [Kita Regenbogen]. [Kuchenspenden willkommen]. Kannst du das bis Freitag schaffen?
| LG Tina
Fwd: Herbstmarkt
| Liebe Frau Sommer, könnten Sie daraus bitte ein Plakat machen?
| {Herbstmarkt in Ahrensfeld}
| [Samstag, 9. Oktober, 10 bis 18 Uhr]
| [Rund um die Kirche]
| [Mit Zwiebelkuchen, Federweißem und Musik]
| [Eintritt frei]
| LG Petra
WG: Grillfest
| Hallo Herr Maier, bitte einen Aushang daraus machen. {Grillfest der Abteilung}, [Freitag, 2. Juli, ab 16 Uhr], [Innenhof]. [Jeder bringt einen Salat mit]. [Anmeldung bis 25. Juni bei mir]. Gruß, B. Sander
Fw: Lecture
| > Can you turn this into a poster?
| > "{How slugs think}", [Dr. Ana Prieto]
| > [Monday 8 March, 6 pm]
| > [Room 12, free entry]
| > Cheers, Bo
|
| see above, A2, green
On Mon, Jan 4, Lars wrote:
| > we need something for the board game night:
| > {Game on}
| > [Friday 15 January from 7 pm]
| > [Café Dice, bring a friend]
| > thanks! L
|
| like he says, A3, colourful
Our firm has 8 warehouses and we need a poster for all of them. Headline: {Look up. Look back. Then reverse.} Below: [Tell your shift lead about near misses or call 0800 555 0155]. Use orange and ‹leave room at the bottom for a local contact›.
We need a poster for the changing rooms. Headline: {Rinse. Then swim.} Underneath: [The water stays clean if you are]. Use blue and white.
Plakat für alle Filialen. Überschrift: {Hinsehen. Ansprechen. Helfen.} Darunter: [Notruf 112]. Signalrot, ‹unten Platz für den Namen der Filiale lassen›.
Headline: {The bus is late. So is the mayor.} Subline: [Sign for better buses until 30 June]. Poster A2, angry yellow
Titel: {Bitte warten}. Untertitel: [Sie werden aufgerufen]. Schild für den Flur, hellgrau
podcast artwork, show name: {Late to the Party}, subtitle: [old films, new opinions], hosts [Mo & Erin]. dark red, no microphones
podcast cover. Name of the show: {Kurz vor Schluss}, Untertitel: [Gespräche über das Aufhören], mit [Lena und Karim]. gedeckte Farben
youtube thumbnail: {I Cycled To Work For A Year}. tired face if poss, bright green
Deckblatt und 6 Folien für meine Masterarbeit-Verteidigung: "{Schlaf und Schichtarbeit}". [Motivation], [Stand der Forschung], [Methode], [Ergebnisse], [Diskussion], [Fazit]. [Tim Albers, Universität Kiel, 03.03.2027]. Schlicht, kein Rot
Title slide and 4 slides for my thesis defence: "{Why Commuters Lie About Time}". [Question], [Method], [Results], [Limits]. [Hana Suzuki, University of Bergen, 12 May 2027]. Plain
referat {pinguine} 4 folien: [wo leben sie], [was fressen sie], [wer frisst sie], [mein lieblingspinguin ist der felsenpinguin]. [von ida klasse 3b] mit vielen bildern
referat über {vulkane} 5 folien: [was ist ein vulkan], [wie bricht er aus], [berühmte vulkane], [kann man da wohnen], [quiz]. [Karl, Klasse 4a]. rot und schwarz
my talk about {the moon}, 5 slides. [How far is it?] [Who was there?] [Why does it change?] [Thanks for listening]. [Year 5, Kofi]. black and silver
Make slides from my notes: {rivers are drying up} because of [hot summers], [too many wells] and [straight canals]. what can we do: [plant trees], [save water], [let rivers bend]. 5 slides, blue
Deck for a workshop on {saying no} for new team leads. About 7 slides. [Why we say yes], [The friendly no], [Practice in pairs], [What if it's the boss], [Next steps]. I'm [Daniel Okoro]. Warm, no corporate grey
Folien für einen Workshop über {Konflikte im Team}. Etwa 8 Folien. [Warum es knallt], [Drei Sätze, die helfen], [Übung zu zweit], [Wie es weitergeht]. Ich bin [Sabine Thoma]. Warme Farben
quarterly slides pls: [agenda], [sales by region (east 1.1m, west 0.8m)], [returns down to 2%], [new shop in Ghent], [questions]. {Q2 update}. our font if you can
Poster for a scientific meeting, A0. Title: {Lichens on city walls}. Authors: [M. Okafor, L. Brandt, S. Iyer]. Sections [Background], [Methods], [Results], [Conclusion]. [University of Leeds]. Light, readable from 2 m
Carousel post: {How to sharpen a knife}. Slide 1 that title. Slide 2 [Wet the stone]. Slide 3 [Hold it at 20 degrees]. Slide 4 [Ten strokes each side]. Slide 5 [Try a tomato]. grey and red
Carousel: {So überlebt dein Basilikum}. Folie 1 der Titel. Folie 2 [Sofort umtopfen]. Folie 3 [Von unten gießen]. Folie 4 [Oben ernten, nicht seitlich]. Grün
T-Shirts for the stag do please! Front: "{Groom Patrol}", back should have the names [Dan, Olly, Raj and Big Steve]. lime green shirts black text
T-Shirts für die Helfer: hinten {FRAG MICH}, vorne klein [Stadtlauf 2028]. Orange Shirts, schwarzer Druck
Hoodie for our choir, burgundy. Back: {Louder, Softer, Again}. Left chest: [Holm Singers 2028]
Hoodie für die Feuerwehrjugend, navy. Rücken: {Wir kommen, wenn's brennt}. Brust links: [JF Teldau]
tote bag for our record shop: "{Flip side}" with [Groove & Son, 9 Dock Street] underneath small. black cotton, white print
Label for my cider. Name: {Old Crooked}. Small print: [apples and time]. [5.2 %], [500 ml]. Green
Candle stickers, round 6 cm. {Cedar & Rain}. [Burns 35 hours]. [Hand poured in Leeds].
We'd like a drinks list for our bar {Salt & Rye}
| [Beer]
| [Pale ale 5 / 6.5]
| [Stout 5.5 / 7]
| [Spirits]
| [Rye 8]
| [Aquavit 7]
| [Small 330 ml / large 500 ml]. Dark ground, ‹gold foil if possible›
{MENU}
| [starters]
| [tomato soup 5]
| [garlic bread 4]
| [mains]
| [pie and mash 13]
| [halloumi burger (v) 12]
| [puddings]
| [apple crumble 6]
| [service not included]. [please tell us about allergies]
| [the Anchor], make it look like an old pub
Speisekarte {Pizzeria Da Enzo}
| [Margherita 8,50]
| [Funghi 9,50]
| [Tonno 10,00]
| [Tiramisu 5,50]
| [Montag Ruhetag]
| Rot weiß grün, Preise rechtsbündig
{Getränkekarte} fürs Clubhaus: [Pils 0,5 l 3,00] / [Apfelschorle 2,20] / [Kaffee 1,50] / [Wasser 1,00]. [Strichliste bitte ehrlich führen!] Blau-weiß
brunch board: [avocado toast 9], [waffles 8], [bircher 7], [coffee refill 1]. [sat & sun til 1]
{Cocktail menu} for my 30th. [Negroni], [Margarita], [French 75], and [for the drivers: Shirley Temple]. [Everything is free, obviously]. It's [at mine on 3 April]. make it disco
{Menükarte Taufe}, A5. [Vorspeise: Spargelsuppe]. [Hauptgang: Lachs oder Risotto]. [Dessert: Erdbeeren]. [Für Klara, 09.05.2027]. Zartgelb
Wedding menu, A5. [Starter: beetroot and goat's curd]. [Main: lamb or aubergine]. [Pudding: lemon tart]. [Midnight: bacon rolls]. {Ruth & Sam}, [4.9.2027]. Sage green
wedding sign for the bar, two drinks: {The Groom} ([gin, cucumber, lime]) and [The Bride (whatever she wants)]. black on white
table plan poster for the wedding
| [Table 1: Eve, Dan, Grandma, Lou]
| [Table 2: Kim, Ed, Uncle Ray, Jo]
| [Table 3: The neighbours]
| Title {Take your seat}. A2, olive leaves
Hi, I have a market stall (bread) and need price tags, well one board: [Rye 4.20], [Spelt 4.80], [Baguette 2], [Focaccia 3.50], [all baked today]. {The Crust Cart}. white on black, readable from 2 metres
{Bread price list}. [Small loaf £2.20], [large loaf £3.60], [rolls 50p each]. [Honesty box, thank you!] Hand painted look
farm shop {winter hours} sign: [wed to sat 10-4], [closed sunday to tuesday]. [milk always in the machine]. [Brook Farm]. rustic
{Öffnungszeiten} Hofladen: [Di bis Fr 9–17], [Sa 9–13]. [Eier rund um die Uhr im Automaten]. [Hof Petersen]. Ländlich
I teach chess and need a {timetable for the autumn term}. [Beginners Tuesday 4 pm], [advanced Tuesday 5 pm], [adults Thursday 7.30 pm]. [Starts 7 September]. [Bring a pencil]. Black and white obviously
Stundenplan
| [Mo 16:00 Geige]
| [Di 16:30 Chor]
| [Do 17:00 Orchester]
| {Musikschule Ahrensfeld}
| A4, ruhig, keine Noten als Deko
Agenda für den {Teamtag}, 1 Seite. [9:00 Ankommen]. [10:00 Rückblick]. [12:30 Mittag]. [14:00 Spaziergang]. [16:00 Schluss]. [Haus am Wald, 4. Juni]. Unsere Farben
Notice of {Extraordinary Meeting}. [The meeting of the Allotment Society will be held on Thursday 11 February 2027 at 7.30 pm in the Village Hall]. Agenda: 1. [Apologies] 2. [The broken pump] 3. [New members] 4. [Any other business]. Plain, A4, one page.
Einladung zur {Mitgliederversammlung}. [Sie findet am Dienstag, den 16. März 2027, um 19 Uhr im Vereinsheim statt]. Tagesordnung: 1. [Begrüßung] 2. [Kassenbericht] 3. [Wahlen] 4. [Verschiedenes]. Schlicht, A4
Hello! I'm organising a {plant sale} for [the hospice]. [Sunday 16 May], [sellers from 8, buyers from 9]. [£5 a table]. [Church car park]. [No dogs]. Could you make a poster and a Facebook post? Cheers, Joan
Hallo, ich organisiere einen {Kinderflohmarkt} für [die Kita]. [Samstag, 8. Mai], [Aufbau ab 8, Verkauf ab 9 Uhr]. [Standgebühr: ein Kuchen]. Könnt ihr Plakat und Post machen? Liebe Grüße, Anke
{Charity car wash} [this Sat]!!! [10-2 fire station]. [cars £5, vans £8]. [bring sponges]. [all for the hospice]. poster pls, blue + bubbles
{Kuchenverkauf} [diesen Freitag]!!! [große Pause, Aula]. [alles 1 €]. [für die Klassenfahrt]. plakat bitte, rosa mit streuseln
Bücherei-Plakat: {Bilderbuchkino für Kinder ab 3 Jahren}, [jeden letzten Freitag im Monat um 15.30 Uhr]. [Diesmal: "Das Schaf im Regen"]. [Ohne Anmeldung]. [Stadtbücherei Ahrensfeld]
Library poster: {Rhyme time for babies}, [every Thursday at 10]. [This week: "Ten Wet Ducks"]. [No booking]. [Holm Library]
{Office closed Fri 2 April} [(Good Friday)]. [Post goes in the blue box]. [Emergencies: 0800 555 0133]. A4 sign, large print please, our visitors have poor sight
{Babysitterkurs für Jugendliche}: [Samstag 13. März, 10 bis 16 Uhr], [25 € pro Person], [Familienzentrum Nord]. [Mittagessen inklusive]. [Anmeldung bis 5. März unter kurs@fz-nord.example]. Flyer, freundlich aber übersichtlich
{First aid for parents}: [Saturday 6 March, 9 to 3], [£40 each], [£70 for couples], [Mill Street Centre]. [Crèche available]. [Book by 26 February]. Flyer, warm but clear
Ferienhaus {Hausregeln}: [Ruhe ab 23 Uhr]. [Sand bitte draußen lassen]. [Kein Feuer am Deich]. [Schlüssel an den Haken]. [Familie Janssen wünscht schöne Tage!] Maritim, A4
Holiday flat {house rules}: [Quiet after 10 pm]. [Sandy shoes stay outside]. [Keys in the box when you leave]. [The Morgans wish you a lovely stay!] Coastal, A4
Plakat für das Theaterstück: "{Der Regenmacher}", [Schauspiel von Tilda Horn]. [Premiere 5. März, 20 Uhr], [weitere Vorstellungen 6., 12. und 13. März]. [Bühne am Kanal]. [Karten 12 €, ermäßigt 8 €]. Dunkelblau, ‹ein einzelner Regenschirm›, sonst nichts
Theatre poster: "{The Lodger Upstairs}", [a thriller by Joan Pike]. [14, 15 and 16 October, 7.30 pm]. [Tilbury Playhouse]. [£10, under 16s £6]. Black, ‹one lit window›, nothing else
[Auditions!!] {A Christmas Carol}, [Holm Players]. [Sunday 5 Sept, 3pm], [Village Hall]. [All ages from 10 up], [no experience needed]. [Questions to Maureen: holmplayers@mail.example]. winter colours, hand drawn
[Casting!] {Der kleine Vampir}, [Theater-AG]. [Mittwoch 14 Uhr, Aula]. [Ab Klasse 5], [Vorsprechen mit Lied]. [Fragen an Frau Roth]. Dunkelrot
comedy night flyer. {Sit Down, Shut Up}. [Headliner Tom Vance, plus Priya D and Little Ken]. [fri 12 feb 8pm at the Crown]. [tickets 8 quid adv / 10 otd]
Could you make a programme for the school musical? "{Pirates of Mill Lane}". [Cast: Captain – Zara K., Parrot – Ben O., The Sea – Year 2]. [Director: Mr Hale]. [10 and 11 March, 6.30 pm]. [No filming please]. A5, nautical
Vernissage-Einladung: [Anton Reger], {Im Halbschatten}. [Fotografie]. [Samstag, 6. März, 18 Uhr]. [Kunstverein, Torstraße 4]. [Es spricht Dr. Paula Winkler]. Postkarte, viel Weiß
Private view invitation: [Lena Moss], {Second Skin}. [Paintings]. [Thursday 4 March, 6 to 9 pm]. [Gallery Nine, Dock Road]. [Drinks provided]. Postcard, lots of white
labels? no, a poster. Title: {Stone Water Salt}. [Photographs by Ivor Lund]. [3–28 May], [Quay Gallery], [open daily 11–5, free]. greys, one big photo of a coast
[Autohaus Berger]: Banner fürs Web 970x250. {Jetzt Klima checken}, [ab 49 €]. [Termin online buchen]
[Harbour Bikes]: web banner 728x90. {Winter service now}, [from £45]. [Book online]
infografik über Honig als Poster: {Von der Blüte ins Glas}. 1. [Sammeln] 2. [Trocknen] 3. [Verdeckeln] 4. [Schleudern] 5. [Abfüllen]. Gelb und Braun, kleine Zeichnungen
Ich bin Yogalehrerin und brauche einen Instagram-Beitrag. "{Du musst heute nichts schaffen. Nur atmen.}" Keine Werbung, nur der Satz. Sand
I'm a therapist and need an Instagram post. "{You can begin again at lunchtime.}" No advertising, only the sentence. Beige
quote post: "{Done is a kind of perfect.}" - [my grandmother]. typewriter, black and white
Anniversary card for my husband. We've been married 10 years. Front: {Ten years and you still can't load a dishwasher}. Inside: [I'd marry you again on Tuesday. Love, Jo]. Please nothing with roses.
Karte zum Hochzeitstag für meinen Mann. Wir sind 20 Jahre verheiratet. Vorne: {20 Jahre und du schnarchst noch}. Innen: [Ich würde dich wieder nehmen. Deine Petra]. Bitte nichts mit Herzen.
Glückwunschkarte zum Abi: vorne "{Endlich!}", innen "[Lieber Jan, wir sind so stolz. Oma und Opa]". bunt
Congratulations card for passing the driving test: front "{Beep beep!}", inside "[Dear Mia, see you on the road. Mum and Dad]". bright, ‹with a little car›
new baby card: {its a girl}, [Nora Elise Lindqvist], [3.1 kg], [14 March 2027, 5:40 am]. [everyone is fine and nobody sleeps]. pale yellow, ‹a little duck?›
Geburtskarte: {Hallo Welt}, [Mats Henri Baumann], [3.650 g, 52 cm], [8. Februar 2027]. [Wir sind müde und glücklich]. Hellgrün, ‹vielleicht ein kleiner Hase›
Weihnachtskarte für unsere Kunden: Außen "{Schöne Feiertage}". Innen: [Danke für Ihr Vertrauen]. [Wir sind vom 24.12. bis 2.1. im Urlaub]. [Ihr Team von Dachbau Weber]. Nicht kitschig, dunkelgrün
Christmas card for our clients: Outside "{Peace and quiet}". Inside: [Thank you for a good year]. [We are closed from 24 December to 3 January]. [The team at Marten & Kline]. Not cheesy
Konfirmation! {Wir feiern Jannis}: [Sonntag, 2. Mai 2027, 10 Uhr, Lukaskirche], [anschließend Essen im Gasthof Adler]. [Familie Kersten]. Graublau, modern, kein Kreuz
Einladung {Klassentreffen Abi 1989!} [Samstag 11. September 2027, ab 18 Uhr], [Gasthof Krone]. [Kinder bleiben zu Hause] ;-) [Jeder zahlt selbst]. [Anmeldung bei Uli bis Ende Mai: abi89@mail.example]. So im 80er Stil
Einladung zur Hauseinweihung: {Endlich drin!} [Samstag 9. Oktober ab 16 Uhr, Lindenallee 3]. [Es gibt Suppe, aber kaum Stühle]. [Tina & Jörg]
Housewarming invite: {We have keys!} [Saturday 16 October from 5 pm, 14 Birch Lane]. [Bring a cushion]. [Ella & Jon]
{Leaving party for Sandra from Accounts} [after 21 yrs]! [Thurs 25 Feb 4pm in the canteen], [cake + a short speech]. Poster for the noticeboard. ‹There should be a calculator on it›. She's from Cork if that helps
Save the date, {Clara and Ruben}, [12.06.2027], [Porto]. [invitation to follow]. dusty blue, very simple, ‹maybe one lemon branch›
Conference poster: {Old Trees, New Maps}. [Forestry Symposium 2028]. [7–9 June, Turku]. [Keynotes: Prof. Aino Salmi, Dr. Peter Osei]. [Call for papers until 1 February]. [oldtrees.example]. Scientific, dark green, no clip art please
LinkedIn post: {We're hiring a Junior Product Designer}. [Hybrid in Ghent], [€42–50k], [30 days off]. [Apply by 1 April at jobs@loopcart.example]. No stock pictures of people laughing at salads
LinkedIn-Post: {Wir suchen eine Buchhalterin}. [Teilzeit möglich], [ab sofort], [Bewerbung an jobs@nordlys.example]. Bitte keine Fotos von Händeschütteln
Stellenanzeige als Post: {Komm ins Team!} [Anlagenmechaniker (m/w/d)], [36-Stunden-Woche], [Firmenwagen], [28 Tage Urlaub]. [Sanitär Böhm], [Bewerbung per WhatsApp 0175 555 0199]. Kräftiges Blau, ‹gern ein Wassertropfen›
{Azubi gesucht 2028:} [Bäcker/in]. [Du magst Brot und stehst gern früh auf?] [Bäckerei Hinrichs, Am Markt 2], [azubi@hinrichs.example]. Post und Plakat, warme Töne
could you knock up something for the [garden club], {seed swap} [saturday 6th march 2 till 4], [bring your spares], [tea and cake 1.50], [kids welcome]. The alarm code is 2290 but DONT put that on it
Poster for the [street committee], {big clean up} [sunday 11th april from 10], [gloves provided], [soup after]. My own number is 07700 900 432, please don't print it
Plakat für den [Kleingartenverein], {Pflanzentausch} [Sonntag 9. Mai 10 bis 12 Uhr], [bringt mit, was ihr übrig habt]. Der Torcode ist 5512, der darf aber nicht drauf
make a poster for the {film night}, [friday 8pm], [common room]. we're showing [The Long Swim] but leave out the director, he's a creep
{Zoo poster} please
Zoo poster please: {Say hello to Pip!} [Our baby penguin is 4 weeks old]. [Feeding time daily at 10 and 2]. [Children under 5 free]. [Hilltop Zoo]. colourful, for kids, ‹penguin drawing›
Tierpark-Plakat: {Willkommen, Oskar!} [Unser kleines Kamel ist 3 Wochen alt]. [Fütterung täglich um 11 Uhr]. [Kinder unter 4 frei]. Bunt, ‹mit Kamel›
flyer for {dog walking} [I am 15 and love dogs], [5 pounds a walk], [after school and weekends], [i live on Mill Lane], [my name is Ravi], [dad's number 07700 900 198]
flyer für {babysitting} [ich bin 16 und habe zwei kleine brüder], [8 € die stunde], [freitag und samstag bis mitternacht], [ich wohne im Rosenweg], [ich heiße Lea], [Tel. von Mama 0171 555 0149]
I am 14 and I want to {mow lawns} this summer. [£6 small garden], [£10 big garden], [I bring the mower]. [Ask for Callum, 22 Elm Road]. Flyer, green
{Wohnung gesucht!} [Wir, Nele (Lehrerin), Ali (Koch) und Hund Bo, suchen 3 Zimmer bis 1.200 € warm in Linden oder Nordstadt]. [300 € Belohnung]. [nele.ali@mail.example]. Sympathisch, ‹mit Platz für ein Foto von uns›
{Flat wanted!} [We are Ida (nurse) and Sam (teacher) and need two rooms up to 900 a month near the park]. [ida.sam@mail.example]. Friendly, ‹with space for a photo of us›
{Roommate wanted}. [Quiet room, 14 sqm, 480 incl. bills], [from 1 May]. [We are Lea, Tom and a fern]. [No smokers please]. [Text 0157 555 0177]. make it look nice, ‹tear-off strips would be great›
{Mitbewohnerin gesucht}. [Helles Zimmer, 15 m², 430 € warm], [ab 1. April]. [Wir sind Jana, Kim und zwei Katzen]. [0157 555 0192]. Freundlich, ‹Abreißstreifen wären toll›
{moving sale} [all must go]. [table 50], [chairs 10 each], [fridge 70], [books free]. [sun 11-3], [2nd floor 4 Quay Street, no parking sorry]
{Wohnungsauflösung} [alles muss raus]. [Sofa 60], [Schrank 40], [Lampen je 5], [Bücher geschenkt]. [Sa 10-15 Uhr], [Lindenweg 8, 4. Stock ohne Aufzug]
Open house flyer: [Saturday 2–4 pm], {19 Quay Court, Unit 3}. [3 bed, 2 bath, balcony, new floors]. [$620,000]. [Agent: Dan Whitlock, (555) 010-0143]. Modern, black and white
{TO LET}. [Shop 80 sqm, ground floor, two windows]. [Harper & Lyle 01632 960 518]. to let board
{Reihenhaus zu verkaufen}, [4 Zimmer, 118 m²], [Garten nach Westen], [Baujahr 2001], [349.000 Euro VB], [von privat]. [Familie Behrens 04321 555 027]. Flyer für die Nachbarschaft
Just listed flyer: {2 bed cottage}, [3 Church Row, Marlow]. [Guide price £410,000]. [Log burner], [walled garden], [no chain]. [Viewings by appointment], [Harper & Lyle, 01632 960 518]. Our navy and gold.
cup tie saturday!!! {holm rovers u10 boys vs marlow town}. [ko 10am], [the rec]. [wear green]. [parents bring water]
Matchday post. {Holm Rovers v Castle United}. [Sunday 2pm, The Rec]. [£3, kids free]. [Pies from 1]. Green.
Ergebnis-Post: {SV Hollern – FC Linden 1:3}. [Tor: Krüger (44.)]. [Nächstes Spiel Samstag 14 Uhr auswärts]
Our pool is closed for cleaning from [Mon 1 to Fri 5 March]. {New water on Saturday!} Poster for the entrance and a story, blue
we need a promo film for the castle festival 30 sec: {The knights are late}. [You shouldn't be]. [5 June, 10am to 10pm]. [One ticket, forty tents]. [burgfest.example]. medieval music
Create a 30 second ad for a swimming school. Scene 1: "{You can sink.}" Scene 2: "[We can fix that.]" Scene 3: [Classes from €39, schwimmwerk.example]. Fresh, happy music, no voice.
Werbefilm 20 Sekunden für ein Fitnessstudio. Szene 1: „{Sofa ist auch keine Lösung.}“ Szene 2: „[Wir schon.]“ Szene 3: [Probetraining kostenlos, eisenwerk.example]. Schnell, ohne Stimme
Make a slideshow film for my sister's 50th, about 30 seconds, captions: {1977: loud from day one}. [1989: the perm]. [2004: two boys and a van]. [2027: still loud]. happy music
Werbespot für unsere Eisdiele 15 sek TikTok: "{Drei Kugeln sind eine Mahlzeit. Sagt Oma.}" [Eiscafé Venezia], [ab März wieder offen]. Lustig, schneller Schnitt
campaign for our {winter sale} - post, story, banner. [up to 40% off coats and boots]. [2 to 31 January]. [free returns]. [Fold & Co.] icy blue, ‹big percent sign›
{Black Friday} campaign, 3 sizes: 1080x1080, 1080x1920, 1200x628. [One day], [one price]. [25% off every rug on 27 November]. [fold.example]. black and red
Ad for our language app: {Speak badly. Soon.} [7 days free, then €6 a month, cancel any time]. [lull.example/try]. Banner 728x90 and 300x250. White, green accent
Save our {village pool}! [Sign at the desk or at poolretten.example before 31 May]. [1,500 names needed, 902 so far]. Poster, angry but polite
{Save the oak!} [Sign the petition at the bakery before 15 April]. [800 signatures needed, 512 so far]. Poster, green, loud but polite
{Residents' meeting} [tues 16 march 7pm at no. 12 (Jo's)]. [Bring a mug]. [We'll talk about bins, noise and the hedge]. Just a simple note for letterboxes
{Fire safety} notice. [When the alarm sounds: leave by the nearest exit], [leave your bag], [meet at the gate]. [Fire warden: Ada Lind, ext. 118]. red white, plain
boss wants a poster about the new bins. {Blue is paper}. [Green is glass]. [Black is everything else]. DO NOT forget the coffee cups: [black bin]. thx
I'm a mobile barber for care homes. Postcard for the reception: "{I come to your chair.}" [Cut £15], [beard £8], [stories free]. [Gary, 07700 900 388]. Large print, soft colours
Hundeschule Fellnasen: {Junghundekurs} [ab 11. April, samstags 11 Uhr], [6 Stunden 95 €]. [Nasse Schuhe inklusive]. Flyer A6, fröhlich, gern mit Pfoten
I'm a dog groomer and I want to offer senior packages. {Old Dog Spa}: [warm bath, soft brush, nail trim and a nap], [£32]. [For dogs over 9]. [Book on 07700 900 465]. [Pawsh Grooming]. Flyer A5 please, calm, cute dog pic
Voucher for my dad: {good for one clean car}. [I wash, you watch]. [valid all summer]. [love Nick]. with a car
Sign for our hot chocolate stand!!! {Hot chocolate 1 euro}. [Marshmallows 20 cents]. [Made by Ole and Pia]. Please make it brown and don't use tiny letters
Mother's Day is coming! {Breakfast in bed boxes}, [£18 for two], [order by Thursday 11 March], [collect on Sunday from 8]. [The Copper Kettle]. Florals but grown up
{Harvest supper} at St Anne's, [Sunday 26 September 6pm]. [Please bring a dish to share, not a pudding]. [£3 for wine]. It's for the parish noticeboard so A4 please and not too busy.
Pew card. Front: {Good morning}. [Please silence your phone, not your children]. Back: [Sundays 10 am, St Anne's]. [Coffee after the service].
We're the friends of Holm Library. Please design a flyer for our {Winter Book Sale}: [Saturday 23 January, 10 am to 3 pm]. [Paperbacks 50p], [hardbacks £1]. [Entry free]. [Helpers wanted, email friends@holmlibrary.example]
new {lunch menu} for tomorrow pls!! [soup of the day 4.80], [toasties 6 (cheese, ham, tuna)], [jacket potato 7.20], [kids pasta 4]. [card only now]. chalkboard look
hi its gina from the corner cafe, can u do a sign for the door {we are closing early on thursday at 2} [because of the funeral], [sorry], [back friday as normal]. something respectful
Loyalty card for the cafe, front {Bean There}, back: [buy nine coffees, get the tenth free]. [One card per person]. 85x55
Dear team, please could you prepare a poster for the {Year 6 leavers' assembly}? It takes place on [Thursday 16 July at 9.15 am in the main hall]. [Parents and carers are warmly invited]. [Refreshments will be served afterwards]. We would prefer the school colours, bottle green and gold.
{Reminder for parents} (A5 handout):
| - [PE kit every Tuesday]
| - [No nuts in lunch boxes]
| - [Reading books back by Friday]
| - [Photos: 3 October]
| Signed, [the school office]
| Clear font, nothing fancy
Sehr geehrte Damen und Herren, wir benötigen ein Plakat für den {Tag der offenen Tür} am [Samstag, den 16. Januar 2027, von 10 bis 13 Uhr]. [Führungen durch die Fachräume um 10.30 und 11.30 Uhr]. [Für das leibliche Wohl sorgt der Förderverein]. [Gymnasium am Stadtwald, Waldstraße 12]. Mit freundlichen Grüßen, i. A. Köhler, Sekretariat
yo we got a gig!! band = {Wet Cement}. venue = [the Pelican basement]. date = [nov 28]. [doors 8]. [5 quid]. need a poster thats ugly in a good way
Cover for our single "{Kettle Song}", artist name is [Mim & the Moths], square, out on 12 Feb but don't put that on the cover
Business card. Front: {Dr. Helena Vasquez-Moore}, [Partner]. Back: [Moore Whitfield LLP], [9 Chancery Row, London WC2A 1AB], [h.vasquez@moorewhitfield.example], [+44 20 7946 0321]. White, serif, very restrained.
We require a one-page notice for our reception. Text: "{All visitors must sign in. Please have photo identification ready.}" Our firm's name, [Moore Whitfield LLP], should appear at the foot. Dark grey.
my daughter turns 7 on [saturday the 14th] and wants a {unicorn party}, invitation please! [2 till 5 at ours, 12 Larch Avenue], [bring swimming things], [we have a paddling pool]. her name is [Poppy]. [rsvp to me, Dan 07700 900 356]
Einladung zum {7. Geburtstag von Jonas}, Thema [Ritter]. [Am 22.8. um 15 Uhr bei uns im Garten, Amselweg 3]. [Abholen bitte um 18 Uhr]. [Bitte sagt bis Mittwoch Bescheid: 0170 555 0182]. Lieber nicht so babyhaft, er ist ja schon groß ;)
certificate for my son for [not complaining on a 14 km hike]. his name is {Theo}. [signed by mum and dad]. make it look super official
Pitch deck please. Company: {Loopcart}. One-liner: [returnable packaging for online groceries]. Slides: [Problem], [Solution], [How it works], [Traction (3,400 boxes a week)], [Team], [The ask: 900k seed]. Clean, lots of whitespace, our green is #2F7D4F
Order of service cover for the {funeral of Margaret Elsie Dawes}, [4 March 1938 – 19 November 2026]. [St Botolph's Church], [Friday 4 December at 1 pm]. Just the text and a simple cross, her family does not want a photograph.
Plakat fürs {Gemeindefest}: [Sonntag 27. Juni, 11 Uhr Gottesdienst im Freien], [danach Grillen, Hüpfburg und Flohmarkt]. [Salate und Kuchen gern mitbringen!] [Evangelische Kirchengemeinde Oberlinden]. Fröhlich, Sommerfarben.
Just listed flyer: {4 bed detached house}, [27 Orchard Rise, Tilbury Green]. [Guide price £585,000]. [South-facing garden], [double garage], [walking distance to the station]. [Viewings by appointment], [Harper & Lyle, 01632 960 518]. Use our navy and gold.
{SOLD} post for instagram. [14 Mill Cottages], [sold in 6 days, over asking price]. [Thinking of selling?] [Call Harper & Lyle 01632 960 518]
Exposé-Deckblatt: {Helle Altbauwohnung}, [3 Zimmer], [92 m²], [Baujahr 1908], [Kaufpreis 428.000 €], [provisionsfrei]. [Immobilien Rautenberg]. Bitte hochwertig, viel Weiß
Hairdresser here, I need an insta story. {We have a last minute slot} [today at 3:30], [cut and colour], [20% off]. [DM to grab it]. pink
{Gutschein 50 Euro} für mein Nagelstudio. [Nagelstudio Bella, Hauptstr. 18]. [Gültig 3 Jahre]. [Nicht bar auszahlbar]. Rosegold bitte
need a poster for the {gym wall - rules}
| 1 [wipe the machines]
| 2 [put weights back]
| 3 [no phone calls]
| 4 [be nice]
| black + yellow big type
Banner 3m x 1m for our football club's stand: {Come and play!} [Girls' teams U9 to U15], [training Wednesdays 5.30]. [Westfield Rangers FC]. red & white stripes
{SV Rot-Weiß Hollern sucht Trainer für die E-Jugend}! [Training Di und Do 17 Uhr]. [Du brauchst keinen Schein], [nur Geduld]. [Melde dich bei Sven: 0151 555 0147]. Plakat A3, in unseren Farben
Hey! Could you put together a video for our wedding video booth? 15 seconds, landscape. Text: "{Say something nice. Or something true.}" then "[Press the red button]". Thanks xx
Ein 20-Sekunden-Clip für unsere Bäckerei, Hochformat. {Nachts um zwei geht bei uns das Licht an}. [Um sechs ist dein Brot fertig]. [Bäckerei Hinrichs, seit 1924]. Ruhige Musik, keine Sprecherstimme
{Missing} [since Sunday night: our tortoise Sheldon] (yes really). [About 20 cm], [has a scratch on his shell and a dot of blue paint]. [Last seen Hazel Close]. [He's slow but had a head start]. Poster pls, [tel 07700 900 611]
{FOUND} poster: [grey cockatiel], [landed on our balcony in Brunswick Road on 3 June], [whistles the Bond theme]. [call 07700 900 488 if hes yours]
{Suche Nachhilfe} für [meine Tochter, 8. Klasse], [Mathe und Physik], [1x pro Woche nachmittags], [18 €/Stunde]. [Familie Demir 0163 555 0120]. Aushang fürs schwarze Brett der Uni ‹mit Abreißzetteln›
From: Carol
| To: Design
| Subject: Fundraiser
|
| Hi both, as discussed we need a flyer for the {quiz night}. [Friday 13 November, 7.30pm], [The Railway Arms]. [Teams of up to six], [£5 per head], [raffle on the night]. [All proceeds to the air ambulance]. Can it be ready by Wednesday?
|
| Thanks, Carol
Fwd: Sommerkonzert
| Liebe Kollegin, könnten Sie das bitte als Plakat gestalten?
| {Sommerkonzert der Musikschule Ahrensfeld}
| [Freitag, 2. Juli, 18.30 Uhr]
| [Innenhof des Rathauses, bei Regen in der Aula]
| [Es spielen: Bläserklasse, Gitarrenensemble, Streichorchester]
| [Eintritt frei, um Spenden wird gebeten]
| LG Anja
Our company runs 12 depots and we need a safety poster for all of them. Headline: {Stop. Look. Then lift.} Below: [Report near misses to your shift lead or call 0800 555 0199]. Use warning yellow and ‹leave space at the bottom for a local phone number›.
slides for the all hands: {Q3 results}. 1) [Revenue €4.2m, up 18%] 2) [Two new customers: Nordvik and Palmgren] 3) [Hiring: 3 engineers, 1 designer] 4) [What went wrong] 5) [Q&A]. keep it light, same blue as last time
Deckblatt und 5 Folien für meine Bachelorarbeit-Verteidigung: "{Mikroplastik in Flusssedimenten der Weser}". [Motivation], [Methode], [Ergebnisse], [Diskussion], [Ausblick]. [Lena Hartwig, Universität Bremen, 11.02.2027]. Schlicht, kein Grün
referat {dinosaurier} 4 folien: [wann haben sie gelebt], [was haben sie gefressen], [warum sind sie ausgestorben], [mein lieblingsdino ist der ankylosaurus]. [von emil klasse 3a] mit vielen bildern
T-Shirts for the hen do please! Front: "{Bride's Bad Influences}", back should have the names [Jess, Kat, Moll, Fi and Auntie Bev]. hot pink shirts white text
tote bag design for our bookshop: "{I like big books}" with [Dog-Eared Books, 4 Quay Street] underneath small. natural cotton, black print
Etiketten für meinen Honig: {Sommertracht 2026}, [500 g], [Imkerei Wiesner, Dorfstr. 5, 19273 Teldau]. Rund wäre schön, goldgelb
jam labels!! {Gran's Gooseberry}, [made July 2026], [keep in the fridge once open]. cute, handwriting font
We'd like a wine list for our restaurant {Oak & Ember}
| [White]
| [Picpoul de Pinet 6 / 24]
| [Grüner Veltliner 7.5 / 29]
| [Red]
| [Malbec 7 / 27]
| [Pinot Noir 8.5 / 33]
| [Glass 175 ml / bottle]. Dark background, ‹small caps if possible›
{Cocktail menu} for my 40th. [Dark & Stormy], [Paloma], [Espresso Martini], and [for the drivers: Nojito]. [Everything is free, obviously]. It's [at mine on 6 Feb]. make it 70s
I'm a dog groomer and I want to offer puppy packages. {Puppy's First Groom}: [bath, blow dry, nail trim and lots of treats], [£28]. [Ages 12 weeks to 6 months]. [Book on 07700 900 277]. [Pawsh Grooming]. Flyer A5 please, pastel, cute dog pic
Physiotherapie Wendt: Visitenkarten. Vorderseite Name {Katrin Wendt}, [Physiotherapeutin und Heilpraktikerin]. Rückseite Adresse [Bahnhofstr. 40, 21614 Buxtehude], [Termine 04161 555 012], [termine@physio-wendt.example]. Türkis
campaign for our {summer sale} - post, story, banner. [up to 50% off garden furniture]. [1 to 31 July]. [free delivery from 200 euro]. [Teak & Co.] yellow, sunny, ‹big percent sign›
Web banner 970x250: "{Switch in five minutes}." [Brightwell Energy]. Button: [Get a quote]. No photos, our teal
LinkedIn post: {We're hiring a Senior Data Engineer}. [Remote within the EU], [€75–90k], [4-day week possible]. [Apply by 15 March at jobs@nordlys.example]. No stock pictures of people high-fiving
Stellenanzeige als Post: {Wir suchen dich!} [Elektroniker (m/w/d) für Gebäudetechnik], [38-Stunden-Woche], [Firmenwagen], [30 Tage Urlaub]. [Elektro Pohl], [Bewerbung per WhatsApp 0175 555 0166]. Kräftiges Orange, ‹gern ein Blitz›
could you knock up something for the [allotment society], {plant swap} [sunday 16th may 10 till 12], [bring what you've got too much of], [tea 50p], [dogs on leads]. Gate code is 4471 but DONT put that on it
Save the date, {Nadia and Oscar}, [21.08.2027], [Lisbon]. [invitation to follow]. terracotta, very simple, ‹maybe one olive branch›
{Menükarte Hochzeit}, A5. [Vorspeise: Ziegenkäse mit Feige]. [Hauptgang: Rinderfilet oder Pilzrisotto]. [Dessert: Crème brûlée]. [Um Mitternacht: Currywurst]. [Sophie & Till, 12.06.2027]. Salbeigrün, zarte Schrift
table plan poster for the wedding
| [Table 1: Ann, Joe, Rosa, Pete]
| [Table 2: Lily, Mo, Aunt Carol, Greg]
| [Table 3: The Hendersons]
| Title {Find your seat}. A2, eucalyptus leaves
I teach swimming and I need a {timetable for the summer holidays}. [Beginners Monday and Wednesday 9.00], [improvers Monday and Wednesday 9.45], [grown-ups Friday 7 pm]. [Starts 20 July]. [Bring a towel and a snack]. Blue obviously
Kannst du bitte ein Plakat machen, dass {der Aufzug kaputt ist}. [Techniker kommt am Montag]. [Wir entschuldigen uns für die Unannehmlichkeiten]. [Hausmeister Yilmaz, 0160 555 0111]
{The heating is off until Thursday}, please make a notice for residents. [There are electric heaters in the office], [first come first served]. [Sorry! Management]
podcast artwork, show name: {Badly Drawn Maps}, subtitle: [geography for people who get lost], hosts [Ines & Callum]. muted colours, no microphones
YouTube thumbnail: {I Lived On Soup For 30 Days}. ‹shocked face if poss›, bright yellow
Hello! I'm organising a {car boot sale} for [the scouts]. [Sunday 9 May], [sellers from 7, buyers from 8.30]. [£8 a car], [£12 a van]. [Tilbury Green Recreation Ground]. [No dogs on the field]. Could you make a poster and a Facebook post? Cheers, Ray
{Library closed Mon 3 May} [(bank holiday)]. [Return books in the box outside]. [Renew online any time]. A4 sign, large print please, many of our users have poor sight
{Erste-Hilfe-Kurs für Eltern}: [Samstag 6. Februar, 9 bis 15 Uhr], [45 € pro Person], [80 € pro Paar], [Familienzentrum Nord]. [Kinderbetreuung vorhanden]. [Anmeldung bis 29. Januar unter info@fz-nord.example]. Flyer, warm aber übersichtlich
Ferienwohnung {Hausordnung}: [Ruhe ab 22 Uhr]. [Müll bitte trennen]. [Nicht rauchen]. [Schlüssel bei Abreise in den Kasten]. [Familie Petersen wünscht einen schönen Urlaub!] Maritim, A4
farm shop {opening hours} sign: [tues to sat 9-5], [sunday 10-2], [closed mondays]. [eggs always available from the honesty box]. [Lower Barn Farm]. rustic
{Egg price list}. [Half dozen £1.80], [dozen £3.40], [duck eggs £2.20 for six]. [Honesty box, please be honest!] Hand painted look
Plakat für Theaterstück: "{Die Physikerin}", [Schauspiel von Renate Olbrich]. [Premiere 9. Oktober, 20 Uhr], [weitere Vorstellungen 10., 16. und 17. Oktober]. [Theater am Deich]. [Karten 14 €, ermäßigt 9 €]. Schwarz, ‹ein Lichtkegel›, sonst nichts
[Auditions!!] {The Wind in the Willows}, [Tilbury Players]. [Sunday 7 Feb, 2pm], [Scout Hut]. [All ages from 8 up], [no experience needed]. [Questions to Bernadette: tilburyplayers@mail.example]. autumn colours, hand drawn
comedy night flyer. {Stand Up, Sit Down}. [Headliner Rosie Tate, plus Ahmed K and Big Len]. [thurs 26 nov 8pm upstairs at the Fox]. [tickets 9 quid adv / 11 otd]
Vernissage-Einladung: [Karla Winterberg], {Schichten}. [Malerei und Collage]. [Freitag, 5. März, 19 Uhr]. [Galerie Raum 7, Torstraße 90]. [Es spricht Dr. Ute Lenz]. Postkarte, viel Weiß
exhibition labels? no, a poster. Title: {What the Tide Left}. [Photographs by Gwen Prys]. [2–30 April], [Harbour Gallery], [open daily 10–4, free]. sea greens, one big photo of a beach
We are a family-run garage. Please design an A5 flyer: {Winter check £29}. [Tyres, battery, lights, antifreeze]. [While you wait, with free tea]. [Doyle's Garage, Station Yard, 01632 960 744]. Nothing too flashy
[Autohaus Werner]: Banner fürs Web 728x90. {Jetzt Reifen wechseln}, [ab 39 €]. [Termin online buchen]
Poster for the coding club: {Make a game in one afternoon}! [For ages 10 to 14], [Saturday 23 January, 1 to 5 pm], [Makerspace Unit 6]. [Laptops provided, snacks too]. [£10], [free if money's tight, just ask]. pixel style
infografik über Kaffee als Poster: {Vom Strauch in die Tasse}. 1. [Ernten] 2. [Waschen] 3. [Trocknen] 4. [Rösten] 5. [Mahlen] 6. [Brühen]. Braun und Creme, kleine Zeichnungen
5 insta posts for mental health week, one a day: {It's ok to cancel plans}. [Drink some water]. [Call a friend]. [Go outside for ten minutes]. [You're doing fine]. calm blues, no clipart
Ich bin Heilpraktikerin und brauche einen Instagram-Beitrag. "{Atmen ist das Erste, was wir tun. Und das Erste, was wir vergessen.}" Keine Werbung, nur der Satz. Beige
quote post: "{Nobody cares about your first draft.}" - [my editor]. black and white typewriter
Anniversary card for my wife. We've been married 25 years. Front: {25 years and you still steal the duvet}. Inside: [I wouldn't swap you for a warm night. Love, Martin]. Please nothing with hearts.
Glückwunschkarte zur bestandenen Prüfung: vorne "{Geschafft!}", innen "[Liebe Aylin, wir haben nie gezweifelt. Mama, Papa und Kaan]". bunt ‹mit Konfetti›
new baby card: {its a boy}, [Rafael James Ortega], [3.4 kg], [2 January 2027, 4:12 am]. [everyone is well and nobody is sleeping]. light green, ‹a little fox?›
Einladung {Klassentreffen Abi 1996!} [Samstag 18. September 2027, ab 18 Uhr], [Gasthof Zur Linde]. [Partner bleiben zu Hause] ;-) [Essen à la carte, jeder zahlt selbst]. [Anmeldung bei Frank bis Ende Juli: abi96@mail.example]. So im 90er Stil
{Retirement party for Keith from Logistics} [after 38 yrs]! [Fri 26 March 4pm in the warehouse], [cake + speeches (short ones)]. Poster for the canteen. ‹There should be a forklift on it›. He's from Hull if that helps
{Team offsite} agenda, 1 page. [9:30 Arrival and coffee]. [10:00 Where we are]. [11:30 Workshop: what we stop doing]. [13:00 Lunch]. [14:00 Walk]. [16:00 Wrap-up]. [Haus am See, 3 June]. Our brand colours
Conference poster: {Small Boats, Big Data}. [Oceanography Symposium 2027]. [14–16 September, Bergen]. [Keynotes: Prof. Ida Solheim, Dr. Kwame Mensah]. [Call for papers until 1 April]. [smallboats.example]. Scientific, dark blue, no clip art please
Deck for a workshop on {feedback for new managers}. About 8 slides. [Why feedback fails], [The three-sentence rule], [Practice in pairs], [When to shut up], [Next steps]. I'm [Rachel Oduya]. Warm colours, no corporate blue
Make slides from my notes: {bees are dying} because of [pesticides], [lost habitats] and [mites]. what can we do: [plant wildflowers], [no spraying], [buy local honey]. 5 slides, yellow
flyer for {babysitting} [I am 16 and have a first aid course], [8 pounds an hour], [fridays and saturdays until midnight], [i live on Elm Road], [my name is Zoe], [mum's number 07700 900 142]
{Wohnung gesucht!} [Wir, Lisa (Krankenschwester), Tom (Lehrer) und Baby Ida, suchen 3 Zimmer bis 1.100 € warm in Ehrenfeld oder Nippes]. [500 € Belohnung]. [lisa.tom.ida@mail.example]. Sympathisch, ‹mit Platz für ein Familienfoto›
{moving sale} [everything must go]. [sofa 80], [desk 40], [lamp 10], [bike 60], [plants free to a good home]. [sat 10-4], [3rd floor 19 Ash Street, no lift sorry]
Zoo poster please: {Come and meet Momo!} [Our baby elephant is 6 weeks old]. [Feeding time daily at 11 and 3]. [Children under 4 free]. [Hilltop Zoo]. colourful, for kids, ‹elephant drawing›
film festival poster. {Short Long Night}. [24 films in 24 hours]. [Starts Sat 6 Feb noon]. [Kino Apollo]. [Bring a pillow]. b/w with one strong colour, your choice
Werbespot für unsere Fahrschule 15 sek TikTok: "{Angst vorm Einparken? Wir auch. Damals.}" [Fahrschule Kramer], [erste Stunde geschenkt]. Lustig, schneller Schnitt
Make a slideshow film for my parents' golden wedding, about 40 seconds, captions: {1976: a dance in Whitby}. [1980: along came Sue]. [1999: the caravan years]. [2026: still dancing]. soft music
Hi, I have a market stall (cheese) and need price tags, nah actually one board: [Cheddar mature 2.40], [Brie 2.10], [Blue 2.80], [Goat 3.20], [all per 100 g]. {The Cheese Cart}. white on dark green, readable from 2 metres
Hoodie for our rowing crew, navy. Back: {Pull Harder, Moan Later}. Left chest: [Kingsferry RC 2027]
boss wants a poster about {the new coffee machine}. [press once for espresso, twice for a long one]. [DO NOT press three times]. thx
band: {THE QUIET CARRIAGE}
| what: [album launch]
| when: [thurs 11 march 7.30]
| where: [Sidings Social Club]
| how much: [free in, buy a record]
| poster a3, like an old train timetable
album artwork: "{Nine Rooms}" by [Ottilie Crane]. moody, blue, ‹a house at night›
Please prepare a presentation on {the new data protection rules} for our staff. Sections: [What has changed]; [What you must do]; [What you must never do]; [Who to ask]. [Moore Whitfield LLP], [January 2027]. Sober.
Hi, it's my lad's {christening} on [the 9th of May at 11 in St Mary's], [then sandwiches at the Crown]. Name's [Alfie George Brown]. Need an invite we can send on WhatsApp. Baby blue
{schatzsuche} einladung für [lotte] [sie wird 6] am [12. märz von 14 bis 17 uhr] [treffpunkt spielplatz am kanal] [gummistiefel anziehen] [antwort an papa 0176 555 0133]
Sign for our lemonade stand!!! {Lemonade 50 cents}. [Cookies 1 dollar]. [Made by Ruby and Sam]. Please make it yellow and don't use boring letters
{Harvest Festival at St Botolph's}, [Sunday 3 October 10.30am]. [Please bring tins and packets for the food bank, not fresh food]. [Soup lunch afterwards, £4]. It's for the parish noticeboard so A4 please and not too busy.
Konfirmation! {Wir laden herzlich ein}: [Sonntag, 9. Mai 2027, 10 Uhr, Christuskirche], [anschließend Essen im Gasthaus Krone]. [Eure Leni mit Familie Baumann]. Blaugrau, modern, kein Kreuz
Open house flyer: [Sunday 1–3 pm], {88 Linden Court, Unit 5}. [2 bed, 1 bath, roof terrace, new kitchen]. [$499,000]. [Agent: Carla Mendes, (555) 010-0199]. Modern, charcoal and white
To let board: {TO LET}. [Office 120 sqm], [first floor], [parking for 3]. [Harper & Lyle 01632 960 518]
{Reihenhaus zu verkaufen}, [5 Zimmer], [134 m²], [Garten nach Süden], [Baujahr 1998], [389.000 Euro VB], [von privat]. [Familie Ostermann 04321 555 019]. Flyer für die Nachbarschaft
insta carousel for my yoga studio 4 slides: {new year new timetable} / [mornings 7am vinyasa] / [lunchtime 12.30 stretch] / [evenings 6pm yin]. [first class free]. beige and sage
Ergebnis-Post: {Rot-Weiß Hollern – TuS Ebbeke 2:2}. [Tore: Marx (12.), Yildiz (77.)]. [Nächstes Spiel Sonntag 15 Uhr zu Hause]
{Our climbing wall is closed for resetting} from [Mon 8 to Wed 10 Feb]. [New routes on Thursday!] Poster for the entrance and a story, orange
{lost: one blue mitten}, [knitted by my grandmother], [probably on bus 14 last monday]. [it has a small white star]. please please [call Ingrid 07700 900 818]
{Schlüssel gefunden}! [Bund mit rotem Karabiner und Einkaufschip], [lag vor Haus Nr. 9]. [Abzuholen bei Weber, 3. Stock links]. Kleiner Aushang
{Roommate wanted}. [Sunny room, 16 sqm, 540 incl. everything, from 1 April]. [We are Jo, Deniz and a very old cat]. [No couples please]. [Text 0157 555 0121]. make it look friendly, ‹tear-off strips would be great›
WG: {Betriebsausflug}
| Hallo Frau Kern, bitte eine Einladung daraus machen. [Freitag, 11. Juni], [Treffpunkt 8.45 Uhr am Haupteingang]. [Mit dem Bus nach Wörlitz], [Gondelfahrt], [Mittagessen im Grünen]. [Rückkehr gegen 18 Uhr]. [Anmeldung bis 28. Mai bei mir]. Gruß, T. Lindner
{quarterly update} slides pls: [agenda], [sales by region (north 1.2m, south 0.9m, online 2.4m)], [churn down to 3%], [new office in Utrecht], [questions]. Use our font if you can
Poster for a scientific conference, A0. Title: {Moss as a memory of city air}. Authors: [L. Hartwig, J. Osei, M. Brandt]. Sections [Background], [Methods], [Results], [Conclusion]. [University of Bremen]. Light, readable from 2 m
Mein Referat über {Vulkane}, 5 Folien. [Wie entsteht ein Vulkan]? [Berühmte Vulkane: Vesuv, Ätna, Krakatau]. [Leben am Vulkan]. [Quiz]! [Danke fürs Zuhören]. [Klasse 6a, Noah]. Rot und schwarz
T-shirts for the volunteers: {ASK ME ANYTHING} on the back, little logo text "[Harbour Fest 27]" on the front. yellow shirts, black print
Jutebeutel für unseren Unverpacktladen: {Ich bin mehrweg}. Unten klein: [Glas & Gut, Kiel]
Label for my hot sauce. Name: {Regret}. Small print: [chillies, vinegar, salt, poor judgement]. [150 ml]. Black ‹with flames maybe›
Candle stickers, round 5 cm. {Fig & Smoke}. [Burns 40 hours]. [Hand poured in Hull].
{Getränkekarte} fürs Vereinsheim: [Bier 0,5 l 2,80] / [Radler 2,80] / [Spezi 2,20] / [Wasser 1,50] / [Korn 1,50]. [Deckel werden am gleichen Abend bezahlt!] Grün-weiß
{brunch} board: [eggs benny 11], [shakshuka 10], [pancakes w/ berries 9], [bottomless prosecco +18]. [sat & sun til 2]
I'm a mobile hairdresser for older people. Postcard to leave at doctors': "{I come to you}." [Cut £18], [set £22], [chat free]. [Brenda, 07700 900 569]. Large print, soft colours
Hundeschule Pfotenfreunde: {Welpenkurs ab 4. April}, [sonntags 10 Uhr, 8 Stunden 120 €]. [Leckerli inklusive], [Geduld mitbringen]. Flyer A6, fröhlich, gern mit Pfoten
Get well card for Uncle Des, he broke his leg falling off a bar stool. Front: {Sit down for once}. Inside: [Get well soon you daft beggar, from everyone at the Fox]
Weihnachtskarte für unsere Kunden: Außen "{Frohe Weihnachten}". Innen: [Danke für ein Jahr voller guter Aufträge]. [Wir sind vom 23.12. bis 6.1. im Urlaub]. [Ihr Team von Elektro Pohl]. Nicht kitschig, dunkelblau
Black Friday campaign, 3 sizes: 1080x1080, 1080x1920, 1200x628. {One deal}. [One day]. [30% off every lamp on 27 November]. [lumen-store.example]. black and yellow
Ad for our newspaper subscription: {Read less}. [Know more]. [4 weeks for €4, then €19 a month, cancel any time]. [derbote.example/test]. Banner 728x90 and 300x250. White, red accent
We are hiring poster for the bakery window: {Baker wanted (the early kind}). [Start 3 am, finish 11 am]. [€17.50 an hour plus bread]. [Ask inside].
{Azubi gesucht 2027: Tischler/in}. [Du magst Holz und stehst gern früh auf]? [Tischlerei Hansen, Am Hafen 2], [bewerbung@tischlerei-hansen.example]. Post und Plakat, Holztöne
{Neighbourhood watch meeting} [tues 9 feb 7pm at no. 31 (Pat's]). [Bring a chair]. [We'll talk about parking, bins and the fox]. Just a simple note for letterboxes
{Save our library!} [Sign the petition at the desk or at saveourlibrary.example before 30 April]. [2,000 signatures needed], [1,312 so far]. Poster, angry but polite
wedding sign for the bar, two signature drinks: {The Bride} [(gin, elderflower, lime)] and [The Groom (whatever is left)]. white on black
Theater-Flyer: "{Kein Anschluss}". [Eine Komödie in zwei Zügen]. [4., 5. und 6. November, jeweils 19.30 Uhr]. [Kulturbahnhof]. [12 €]. [Vorverkauf in der Buchhandlung Ulrich]. DIN lang, bahnblau
podcast cover pls. "{Dad, Are We There Yet}" - [a family travel show]. bright, road trip feel, square
App screenshots for a bird song app: [Hear it]. [Name it]. [Remember it]. [Works offline]. The app is named {Chirrup}. 4 screens, soft green
Voucher for my mum: {good for one garden day with me}, [I dig, you point]. [valid all of spring]. [love Hannah]. with tulips
Morning! Can we get something up for {Easter}? [Lamb lunch for two £38], [Sunday 28 March], [tables at 12 and 2]. [Booking essential on 01632 960 344]. [The Copper Kettle]. Spring colours
Hallo! Können wir was zum {Muttertag} haben? [Kuchen und Sekt für zwei 24 €], [Sonntag 9. Mai ab 14 Uhr]. [Reservieren unter 0221 555 0168]. [Café Sonnenschein]. Blumig
Hi, it's my daughter's {first communion} on [the 18th of April at 10 in St Joseph's], [then lunch at the Swan]. Name's [Erin Kate Doyle]. Need an invite we can send by text. White and gold
Hi, it's my dad's {70th} on [the 3rd of July at 2 in the scout hut]. Name's [Big Ken]. Need an invite for the family WhatsApp. Something with darts
{pyjamaparty} einladung für [mia] [sie wird 9] am [20. märz ab 17 uhr bis sonntag früh] [schlafsack mitbringen] [antwort an mama 0176 555 0189]
{kinoabend} einladung für [theo] [er wird 10] am [5. mai von 16 bis 20 uhr] [popcorn gibt es] [antwort an papa 0176 555 0102]
{treasure hunt} invite for [leo] [hes turning 6] on [the 13th of june 2 to 5] [meet at the playground] [wear old clothes] [text dad 07700 900 256]
Ergebnis-Post: {FC Linden – SV Holm 0:0}. [Gelb: Maier (31.), Aydin (80.)]. [Nächstes Spiel Samstag 13 Uhr in Bergen]
Result post: {Holm Rovers 4 – 2 Castle United}. [Goals: Dean 3, 19, Okoye 55, 88]. [Next: home to Marlow, Sunday 2pm]. Green
{Our sauna is closed for repairs} from [Tue 2 to Thu 4 March]. [Free tea on Friday!] Poster for the entrance and a story, warm wood colours
{Unser Freibad bleibt geschlossen} bis [einschließlich Mittwoch, 9. Juni]. [Danach mit neuer Rutsche!] Plakat für den Eingang, hellblau
WG: {Wandertag}
| Hallo Herr Roth, bitte eine Einladung daraus machen. [Mittwoch, 9. Juni], [Treffpunkt 8.15 Uhr am Bahnhof]. [Mit dem Zug nach Bergen], [Wanderung], [Picknick]. [Rückkehr gegen 16 Uhr]. Gruß, S. Ebert
AW: {Weihnachtsfeier}
| Liebe Anna, mach bitte einen Aushang daraus. [Donnerstag, 16. Dezember, 18 Uhr], [Kantine]. [Wichtelgeschenk bis 10 €]. [Anmelden bis 9. Dezember]. Danke dir, Jörg
Fwd: {Boat trip}
| Hi Sue, can you make an invitation out of this? [Friday 18 June], [meet 9.15 at Pier 2]. [Two hours on the water], [lunch on deck]. [Back by 3]. [Tell me by 11 June if you're coming]. Thanks, Neil
{monthly report} slides pls: [visitors 12,400], [shop 31k], [complaints: 4, all about the toilets], [plans for june]. museum colours
{Getränkekarte} für die Grillhütte: [Bier 2,50] / [Limo 1,80] / [Wasser 1,00] / [Schnaps 2,00]. [Flaschen bitte zurückbringen!] Rustikal
{soup} board: [tomato 4], [pea and mint 4.5], [goulash 6], [bread is free]. [mon to fri til 3]
{Save the night bus!} [Sign at the bakery or at nachtbus.example before 12 March]. [3,000 names needed], [2,210 so far]. Poster, loud
{Rettet das Freibad!} [Unterschreibt an der Kasse oder auf freibad-retten.example bis 30. Juni]. [5.000 Stimmen nötig], [3.870 haben wir]. Plakat, laut aber freundlich
{Stop the car park.} [Walk with us]. [Sunday 14 March, 2 pm, from the school to the bridge]. [Bring drums]. Placard and poster, white on red
STOP! {Baustelle}. [Betreten verboten]. [Bauleitung: Herr Dorn, 0171 555 0136]. A2, gelb
hiya can I have a poster that says {we've moved to number 9}, [round the corner], [same coffee]. ‹arrow pointing right would be handy›. [Café Luz]
can I have a sign that says {please knock}, [the bell is broken]. [number 14]
{Bike check day} is on [Saturday]. [Bring your bike], [we bring the oil]. Poster for the school gate please, A3, ‹with a big happy wheel›. Thanks, Ned (caretaker)
Sehr geehrte Damen und Herren, anbei der Text für den Aushang. {Fundsachen} [werden am Freitag an die Kleiderkammer gegeben]. [Abholung bis Donnerstag, 15 Uhr]. Danke, Sekretariat
Hallo zusammen, hier der Text fürs Plakat. {Sporttag} [am Mittwoch, 16. Juni, 8 bis 13 Uhr]. [Sonnenhut und Trinkflasche nicht vergessen]. Danke, die Sportlehrer
we need merch!! hoodie black, front: {THE TIN UNCLES} in wobbly letters, back: [tour dates york 3/5 hull 4/5 leeds 6/5]
tshirt navy, front: {HOLM SWIM CLUB} in big letters, back: [names: Ann, Lee, Bo, Kit]
{Poetry slam} every first Thursday. [Sign up from 6.30], [first poem at 7], [five minutes each], [no props]. [The Crown]. Poster in blue, hand-lettered
Can you put together a one page flyer about pensions? "{Who pays for the cruise?}" [A free talk about retiring early]. [Tuesday 9 March, 6 pm, Marten & Kline]. [Please register by calling 020 7946 0388]. A little humour is fine, cartoons aren't.
Einladung zum Vortrag: {Patientenverfügung leicht gemacht}. [Referentin: Dr. Ute Arndt]. [8. April 2027, 18.30 Uhr, Bürgerhaus]. [Mit anschließendem Gespräch]. [u.A.w.g. bis 1. April]. Seriös und knapp.
need a {chore chart} for my kids Bea and Finn. [mon plants bea], [tue hamster finn], [wed bins bea], [thu table finn], [fri film night]. fun colours
{Putzplan} für die WG: [Mo Bad Jana], [Mi Küche Kim], [Fr Flur Tom], [So keiner]. Bunt, A4
Türschild Kinderzimmer: {Hier schläft Drache Ole}. [Bitte leise!] grün ‹mit Flügeln›
3 customer quotes as instagram posts please: "{It fits.}" [Hanna, Lund] / "[My dog sleeps on it.]" [Omar, Malmö] / "[Worth the wait.]" [Ulla, Ystad]
{Advent teas!} [Every Sunday from 28 November to 19 December], [3 pm], [in the parish room]. [Mince pies and carols], [donations to the food bank]. [No need to book]. [St Anne's]. something warm
Führung „{Wer wohnte hier?}“ mit [Dr. Ebeling], [Samstag 6. November, 14 Uhr], [Treffpunkt Brunnen]. [Festes Schuhwerk]. Plakat, herbstlich
{Price reduced} flyer. [Now £399,000 (was £425,000)]. [3 Church Row, Marlow], [2 bedrooms, walled garden]. [Open viewing Sunday 11 to 1]. [Harper & Lyle]. navy and gold
New class alert. {Bend & Breathe}, [Fridays 7 am]. [60 minutes]. [No mirrors, no rush]. [Ironworks Gym]. Story, soft
Wir suchen {Platzhelfer!} [Einmal im Monat Netze flicken], [Kuchen ist frei]. [TC Ahrensfeld], [bei Interesse Uwe fragen]. Plakat fürs Clubhaus
birthday video for my sister, 20 seconds: {Happy 40th Jo!} [Still late for everything]. [Still worth the wait]. [See you Friday]. funk music
Ein Film zum Jubiläum, so 30 sek: [1997: Eine Garage]. [2008: Der erste Laden]. [2027: Immer noch wir]. {Radhaus Kassel}
{STOLEN} [Red scooter with a silver box], [taken from outside the gym on 3 March]. [£50 reward, no questions]. [07700 900 745]. make it black and loud
{Entlaufen} [seit heute früh, unser Kater Anton], [schwarz, dick], [hört nur auf Thunfisch]. [Bitte anrufen: 0176 555 0151]. [Nähe Friedhof]. Danke!!
{Selling my sofa}, [green velvet], [three seats], [80 or a good cake]. [You carry it]. [1st floor]. [Call June 07700 900 834]. notice for the laundry room
Hey Sam, Jo here. For the noticeboard: {lift share to York!} [I leave Tue and Thu at 6.50 from the church], [back by 6]. [2 seats]. [3 quid a day]. [Jo 07700 900 311]. Ta!
Betreff: Sommerfest
| Hi, könnt ihr bitte ein Plakat machen? {Großes Sommerfest im Kleingarten}, [Samstag ab 14 Uhr]. [1. Preis: Grill]. [2. Preis: Gießkanne]. [Lose 1 €]. Danke und Grüße Ulf
{Safety first!} [Goggles beyond this point]. [No visitors without a badge]. [Site manager: Ines Vogt, 0171 555 0144]. A2, weatherproof, orange
Onboarding deck for new cleaners - 1 {welcome}, 2 [your first day], 3 [where the keys are], 4 [problems: call 0800 555 0166], 5 [payday is the 30th]. Simple english, big text
Abschlusspräsentation Praktikum bei der Stadtwerke, 5 Folien. {Mein Praktikum}. [Wer bin ich]. [Meine Aufgaben]. [Was ich gelernt habe]. [Danke!] Von [Lina Sommer]. Blau und Weiß
Science fair poster. Question: {Do worms like coffee?} [What I did: two boxes, one with coffee grounds]. [Result: yes]. [By Oskar, Year 4]. A2 ‹with space for photos›
Mützen für den Chor, vorne nur das Wort {LEISE}
tea labels, three kinds: {Peppermint}, [Camomile & Lemon], [Black]. [50 g each]. [Packed by Ida in Holm]. simple, kraft paper
pls make smth for {valentines} at the cafe. [heart shaped scones 2 for 5], [free tea refill if you come as a couple], [singles too!!] [sunday 14 feb]
hiya can I have a poster that says {we've moved to number 22}, [same street], [same scones]. ‹arrow pointing left would be handy›. [The Copper Kettle]
{Lost property day} is on [Friday]. [Anything not collected goes to charity]. Poster for the main corridor please, A3, ‹with a big sad sock›. Thanks, Julie (reception)
Sehr geehrte Damen und Herren, anbei der Text für den Aushang. {Elternsprechtag} am [Donnerstag, 11. Februar, 15 bis 19 Uhr]. [Termine über die Klassenleitung]. [Bitte pünktlich sein, jedes Gespräch dauert zehn Minuten]. Danke, Sekretariat
we need merch!! tshirt black, front: {WET CEMENT} in dripping letters, back: [tour dates bristol 2/4 cardiff 3/4 leeds 5/4]
Einladung zur Mandantenveranstaltung: {Unternehmensnachfolge rechtzeitig regeln}. [Referent: RA Thomas Lohse]. [18. März 2027, 18 Uhr, Industrieclub]. [Mit anschließendem Empfang]. [u.A.w.g. bis 5. März]. Seriös und knapp.
need a {chore chart} for my kids Ella and Max. [mon dishes ella], [tue bins max], [wed table ella], [thu dishes max], [fri pizza nobody works]. fun colours
Hi team! Demo day next week. We need a rollup banner, 85x200cm: {Tidewell}. [Heat is too good to waste]. [tidewell.example]. ‹Leave the bottom 20 cm free›. Teal on white
3 customer quotes as instagram posts please: "{It paid for itself in a year.}" [Jonas, Malmö] / "[I forgot it was there.]" [Amal, Lund] / "[My basement is warm now, oops.]" [Per, Ystad]
{Price reduced} flyer. [Now £550,000 (was £585,000]). [27 Orchard Rise, Tilbury Green, 4 bedrooms, garden, garage]. [Open viewing Saturday 10 to 12]. [Harper & Lyle]. navy and gold
Slides for a valuation meeting with a seller: {what your home is worth}, [what sold nearby (3 homes, average 402k)], [our plan], [our fee 1.2%], [next steps]. [Harper & Lyle], clean
New class alert. {Spin & Scream}, [Mondays 6.15 am]. [45 minutes]. [No phones, no mercy]. [Ironworks Gym]. Story, neon
Wir suchen {Platzwarte}! [Einmal im Monat Rasen mähen], [Linien ziehen], [Bier ist frei]. [Tennisclub Lindhausen], [bei Interesse Jochen fragen]. Plakat fürs Clubhaus
Video for the town council, 60 seconds, calm: {Our river is coming back}. [Fish were counted in May: 11 species]. [Paths open in July]. [Please keep dogs on the lead]. [City of Lindhausen]
Ein Film für unsere Hochzeit, so 30 sek: [2015: Sandkasten]. [Quatsch, WG-Küche]. [2019: Erster Urlaub, nur Regen]. [2027: Ja.] {Ida und Jasper}
{STOLEN BIKE}. [Green Peugeot racer with a brown saddle, taken from outside the station on 8 Feb]. [£100 reward, no questions]. [07700 900 712]. make it red and shouty
{Entlaufen} [seit gestern Abend], [unsere Hündin Wilma], [Dackelmix, braun, taub auf einem Ohr]. [Bitte nicht rufen sondern anrufen: 0176 555 0114]. [Nähe Stadtpark]. Danke!!
Hey Lou, Dan here. For the noticeboard: {carpool to Leeds}! [I leave Mon-Thu at 7.10 from the bakery], [back by 5.45]. [3 seats]. [2 quid a day]. [No singing]. [Dan 07700 900 367]. Ta!
Betreff: Tombola
| Hi, könnt ihr bitte ein Plakat machen? {Große Tombola beim Feuerwehrfest}, [Samstag ab 15 Uhr]. [1. Preis: Ballonfahrt]. [2. Preis: Grill]. [3. Preis: ein Abend mit dem Kommandanten] ;) [Lose 2 €]. Danke und Grüße Basti
Onboarding deck for new drivers - 1 {welcome}, 2 [your first week], 3 [how to read the tour sheet], 4 [breakdowns: call 0800 555 0177], 5 [payday is the 28th]. Simple english, big text
Abschlusspräsentation Praktikum bei Nordlys, 6 Folien. {Wer bin ich}. [Was macht Nordlys]. [Meine Aufgaben]. [Was ich gelernt habe]. [Was schiefging]. [Danke]! [Von Tarek Aziz]. Die Farben der Firma, blau und gelb
Science fair poster. Question: {Does music help plants grow}? [What I did: two beans, one with Mozart, one without]. [Result: the quiet one was taller]. [By Maya, Year 5]. A2 ‹with space for photos›
Mützen für die Kellerkinder, vorne nur das Wort {LAUT}
soap labels, three kinds: {Lavender}, [Oat & Honey], [Coal]. [100 g each]. [Made by Elsie in Whitby]. simple, kraft paper
{Mittagstisch KW 6}, [Mo Linsensuppe 6,90], [Di Gulasch 9,50], [Mi Spinatknödel 8,90], [Do Fisch 10,50], [Fr Milchreis 5,90]. [Metzgerei Vogel, 11.30 bis 14 Uhr]. Klassisch, mit Rot
{kids party menu} sign: [dragon eggs (grapes)], [swamp juice], [pirate pizza], [treasure cake]. [For Poppy's 7th]. unicorn colours
{Nail salon price board}. [Classic manicure 22]. [Gel 32]. [Toes 28]. [Gel removal 8 (free if we did it)]. [Cash or card]. Blush pink
{Massagepraxis sucht Räume zur Untermiete}, [2 Tage pro Woche], [ruhig, mit Waschbecken]. [Angebote an Wendt, 04161 555 012]. Aushang
Mother's Day card, front: {Mum, you were right}. Inside: [about everything except the fringe. Love, Kat]
Postkarte aus dem Urlaub für Oma: vorne {Grüße aus Borkum}, hinten [Liebe Oma, es regnet, aber das Eis ist gut. Deine Frieda]
Banner for the homepage, 1600x400. "{New: repairs by post}." [Send it broken]. [Get it back whole]. Button "[How it works]". [groove.example]
Ehrenamt gesucht: {Lesepaten für Grundschulkinder}, [1 Stunde pro Woche], [Kekse gibt's auch]. [Infoabend 18.2., 19 Uhr], [Stadtbücherei]. Gelb, herzlich
{Street party}!! [June 5th], [Elm Road closed 12-8]. [Bring a dish, a chair and your grandad]. [Band at 4 (The Late Apologies]). [Sign up for the cake table at no. 14]. bunting pls
{Stop the bypass}. [March with us]. [Saturday 20 February, 11 am, from the market square to the town hall]. [Bring pots and pans]. Placard and poster, black on orange
Invitation: {60 and still no plan}. [Party for Gerd], [Saturday 6 March from 7 pm], [Clubhaus Süd]. [No presents], [bring salad]. Retro brown and orange
{hen weekend} itinerary, A5: [Fri 6pm drinks at Kat's]. [Sat 10am spa, 2pm lunch, 8pm dancing]. [Sun noon regret]. hot pink
Art class flyer. {Draw badly with us}! [For people who stopped drawing at age nine]. [Tuesdays 7-9 pm], [£12 including wine]. [Studio Eight]. Teacher: [Gwen Prys]
{Silent disco} at [the museum], [26 Feb], [9pm till late]. [Three channels], [two floors, one T-Rex]. [£15] / [£10 students]. [Over 18s only]. neon on black
Store screenshots for {Eselsohr}, my book tracker: [Scan the barcode]. [Lend without losing]. [See what you read in 2026]. [No account needed]. cream and red
make a certificate for [best in show at the dog fair]. Winner: {Sir Barksalot}. [Owner: Tom Petersen]. Date [12 June 2027]. ‹Judges sign at the bottom so leave two lines›. blue rosette look
{Gutschein für einen Tandemsprung} [(den bezahle ich, springen musst du)], für [Leo zum 40.] [Einlösbar ab Mai]. Himmelblau
A photo exhibition invite. {Faces of the Night Shift}. [Portraits by Ahmed Karimi]. [Opening Thursday 4 March 7pm], [Depot 3]. [Runs until 28 March]. black and white
Reading corner sign for a primary school: {Shh, dragons reading}. A3, green, ‹with a dragon if you can draw one›
pls make smth for {fathers day} at the pub. [pie and pint 12], [free pint for every dad with a bad joke], [sunday 20 june]
bitte was für {halloween} in der bar. [kürbisbowle 4 €], [verkleidete bekommen ein shot], [samstag 31.10.]
Hi team! Trade fair next week. We need a rollup banner, 85x200cm: {Brightbin}. [Waste knows where it belongs]. [brightbin.example]. White on green
Hello all! Board meeting on Monday. We need one slide: {Costs are down 6%}. [Rent, power, paper]. Calm
Führung „{Warum steht der Turm schief?}“ mit [Frau Dr. Arndt], [Samstag 8. Mai, 11 Uhr], [Treffpunkt Markt]. Plakat, sommerlich
Lecture "{Who owns the moon?}" by [Prof. Ada Lind], [Monday 1 March, 6 pm], [Room 4]. Poster, dark
Workshop "{Brot ohne Angst}" mit [Bäckermeister Vogel], [Samstag 10 Uhr], [45 €]. Flyer, mehlig
Slides for a meeting with parents: {what your child learns this year}, [homework (20 minutes)], [our trips], [dates], [your questions]. [Class 3b], friendly
Ein Film für Omas Geburtstag, so 30 sek: [1947: Ein Dorf]. [1968: Ein Moped, ein Opa]. [2027: Achtzig!] {Oma Trudi}
{Summer menu} sign: [gazpacho], [grilled corn], [watermelon salad], [lemon ice]. [For Ida's wedding]. sunny colours
make a certificate for [best pumpkin at the village fair]. Winner: {Edna Thorpe}. [14.2 kg]. Date [9 October 2027]. ‹leave a line for the signature›. orange
{stag weekend} plan, A5: [Fri 7pm curry]. [Sat 11am karting, 4pm pub, 9pm who knows]. [Sun 12 train home]. dark green
Poster fürs {Hofkonzert}: [Jeden Samstag im August], [Einlass 18 Uhr]. [7.8. Die Fliesenleger]. [14.8. Kammerchor]. [21.8. Überraschungsgast]. [Kissen mitbringen!] [Hof Petersen]
Poster for the {lecture series}: [Every Monday in March, 6 pm]. [1.3. Moss]. [8.3. Fog]. [15.3. Salt]. [Room 12]. quiet colours
{Gutschein für einen Kochkurs} [(ich komme mit)], für [Jana zum 30.] [Einlösbar bis Dezember]. Tomatenrot
{Voucher for a haircut} [(you need it)], for [Dad's 50th]. [Valid until June]. silly
Quiet corner sign for a nursery: {Shh, bears sleeping}. A3, brown, ‹with a bear if you can draw one›
Post for our customers: {Thank you for 5 stars}. "[Best bread in town.]" [Miriam, Holm]. brown and cream
Need a table talker for the cafe: {Try the rhubarb cake}! [Baked this morning by Sal]. [£3.90 a slice, vegan on request]. pink and green, folds in the middle
we're running out of milk bottles, customers should bring them back. poster "{Bring back the bottles}", [20p each]. [Corner Dairy]. old school
Good afternoon, we need an A4 poster reminding pupils that {phones stay in lockers from 8.40 to 3.15}. [Exceptions only with a note from Mr Dunne]. Friendly tone, please, and the school's maroon. Thank you, the office at Hazelwood Secondary
Schulkiosk-{Preisliste}: [Brezel 0,90] / [Apfel 0,50] / [Käsebrötchen 1,60] / [Kakao 1,20]. [Nur passend zahlen!] [Klasse 9b]
Setlist for tonight pls, A4, huge: {Kettle Song}, [Moth Light], [Sorry Again], [Night Bus], [encore: Lullaby for a Toaster]. band name small at the bottom [Mim & the Moths]
We invite our clients to a breakfast seminar: {Contracts that hold}. [Speaker: Dr. Helena Vasquez-Moore]. [Wednesday 3 March, 8.00 to 9.30], [Moore Whitfield LLP, 9 Chancery Row]. [RSVP by 24 February]. Restrained, dark grey and cream.
Kanzleischild, 40 x 30 cm: {Brückner & Lohse}, [Rechtsanwälte und Notar, 2. Obergeschoss], [Termine nach Vereinbarung]. Messingoptik
Dad here again... Poppy's {swimming certificate} please! [Poppy Marsh swam 50 metres without stopping (well, one stop)]. [6 March 2027]. [Coach Lindy]. Blue ‹with fishes›
Einladung {Übernachtungsparty!} [Jonas und Finn], [Freitag 18 Uhr bis Samstag 10 Uhr], [Zelt im Garten], [Taschenlampe nicht vergessen]. [Eltern dürfen nach Hause]. Dunkelgrün
Slide for the investor update: [ARR €1.2m (+40%)], [churn 2.1%], [runway 18 months], [next: Copenhagen]. Title {January update}. Tidewell teal
St Botolph's is looking for {bell ringers}. [No musical talent required, just two arms]. [Practice Thursdays 7.30 pm]. [Speak to Judith]. Poster for the porch, A4, a bit of humour
{Remembrance Sunday service}. [14 November, 10.45 am at the war memorial]. [Please gather in silence]. [Wreaths may be laid after the hymn]. Poppy red, otherwise black and white
Instagram story for a {flat viewing}: [Tomorrow, 5 pm]. [2 rooms, 58 m², balcony to the yard]. [Torstraße 14]. [First come, first served]. [Rautenberg]
Personal trainer here. Before/after doesn't sell, honesty does: "{You'll hate me on Tuesday. You'll thank me in June}." [10 sessions €450]. [Ask for Deniz]. Poster, black, one colour
A little film for the shop screen, no sound, 20 sec, landscape. {New frames are in}. [Free eye test in March]. [Sander Optics, Marktplatz 2]. [Try them on!]
trailer for our school play, vertical 25 secs: {She wanted to fly}. [He wanted lunch]. [Bugsy in Space]. [17 and 18 March, 6 pm, main hall]. dramatic music lol
{Has anyone seen our garden gnome?} [Answers to Norbert], [red hat, one ear missing], [gone since New Year's Eve]. [Reward: a cake]. [Tel 07700 900 229]. Missing poster, serious font
{giving away 2 guinea pigs}, [Salt and Pepper], [brothers, must stay together], [cage included], [only to people with a garden]. [text Mel 07700 900 503]
Hi design team
|
| Can you make the below into something nice for the canteen screen (1920x1080)?
|
| {Meat-free Monday starts on 1 February}
| [Try the lentil bolognese]
| [First 50 get a free dessert]
|
| Cheers
| Marcus
{Price increase} notice :( [From 1 March our coffee costs 20p more]. [We held out as long as we could]. [Thank you for understanding, Gina]. small sign by the till
{Sales training deck}, 6 slides: 1. [Listen first] 2. [Ask why twice] 3. [Never badmouth the competition] 4. [Silence sells] 5. [Send the summary the same day] 6. [Over to you]. company orange
Vortrag für den Imkerverein, 7 Folien: {Die Varroamilbe}. [Was sie ist]. [Wie man sie erkennt]. [Behandlung im Sommer]. [Behandlung im Winter]. [Was nicht hilft]. [Fragen und Honigbrot]. [Von Karl Wiesner]
my science project is about {shadows}. 4 slides. [what is a shadow] / [why are they long in the evening] / [my experiment with a torch and a spoon] / [thank you]. [by Omar year 4]
Running vest for charity run: front "{Team Otter}", back "[I'm only here for the banana]". teal
Schürze zum 60.: {Grillmeister außer Dienst}. dunkelgrau, weiße Schrift
{Sunday roast menu}. [Beef 17], [chicken 15], [nut roast 14], [all with Yorkshires and too much gravy]. [Kids half price]. [12 till it's gone]. [The Fox]
{Eiskarte!} [Kugel 1,60]. [Spaghettieis 7,50]. [Bananensplit 8]. [Affogato 4,50]. [Sahne extra 0,80]. [Eiscafé Venezia], retro, rosa und türkis
{Coffee cart price list} for weddings: [up to 50 guests £350], [up to 100 guests £550], [each extra hour £80]. [Oat milk included]. [Bean There]. A5, elegant
Ich biete {Hilfe bei der Steuererklärung für Rentner} an, [40 € pauschal], [auch Hausbesuche]. [Herr Adam, früher Finanzamt]. [0361 555 0177]. Flyer, große Buchstaben
Dear Mum and Dad, thank you for the wedding. - we want this as a card, outside: {Best. Party. Ever.} inside: [Thank you for everything, especially the bar]. [Ruth and Sam]
Karte zum Ruhestand für Herrn Baumann, vorne: {Nie wieder Montag}. Innen: [Danke für 34 Jahre Geduld mit uns]. [Die 7b von 1998 bis heute]. Grün
Launch campaign for our oat drink: poster, story and a 728x90 banner. {Moo-free}. [New in the fridge from 5 April]. [1.99]. [oatsy.example]. milky white and blue
Banner ad 300x250: {Your roof could pay rent}. [Check yours in 2 minutes]. [Brightwell Energy]. button [Start]
Kandidatin Kita-Beirat: {Wählt Aylin}! [Mehr Gemüse], [weniger Papierkram]. [Abstimmung Donnerstag an der Garderobe]. Aushang, fröhlich
{Ladies night at the bike workshop}. [Learn to fix a puncture, get a beer]. [Thurs 25 Feb 7pm]. [12 places, free]. [Doyle's Garage]. not pink!!
{Whisky tasting in aid of the lifeboats}: [six drams], [one lifeboat captain], [£35]. [Friday 5 March, 7.30], [Harbour Hotel]. [Over 18]. [Book at reception]. deep amber
{Wedding programme}, A5: [2.00 Guests arrive]. [2.30 Ceremony under the oak]. [3.30 Tea and terrible speeches]. [6.00 Dinner]. [8.00 Dancing until the neighbours call]. [Nadia & Oscar, 21 August 2027]. terracotta
{Lesung mit Musik}: [Karla Winterberg liest aus "Schichten"], [am Cello Li Na Petersen]. [Donnerstag, 11. März, 20 Uhr], [Buchhandlung Ulrich]. [Eintritt 8 €], [Wein aufs Haus]. Bordeaux
{Quiz night AGAIN} (people asked). [Last Thursday of the month, 8pm], [the Fox], [max 6 per team], [£2 each], [winner takes the pot]. Same look as before but green
Play store pictures for {Lull}: [Fall asleep faster]. [Stories read by real grandmothers]. [Works without internet]. [7 days free]. night blue
award for our receptionist: {Julie Harper}, [Queen of the Lost Property Box 2026], [presented by everyone who ever lost a glove]. gold, over the top
Voucher: {One evening of silence}. [For Katrin], [from your three loud children]. [Valid on any Sunday]. Watercolours
{Hallenbad Sonderöffnung} in den Ferien: [Montag bis Freitag 7 bis 21 Uhr], [Wellenbetrieb um 15 Uhr], [Kinder 2 €]. [Schwimmflügel gibt's an der Kasse]. Blau, groß, freundlich
Good morning, we need a notice reminding parents that {nobody may park in the bus lane}. [Exceptions only with a blue badge]. Friendly tone, please, and the school's green. Thank you, the office at Holm Primary
Guten Tag, wir brauchen einen Aushang, der daran erinnert, dass {Fahrräder in den Keller gehören}. [Ausnahmen nur nach Absprache]. Freundlicher Ton bitte. Vielen Dank, Ihre Hausverwaltung
Please remind everybody that {the gate closes at 9 pm}. [Latecomers ring the bell]. A4, plain. Thanks, the wardens
Pausenverkauf-{Preisliste}: [Waffel 1,00] / [Obst 0,50] / [Tee 0,80]. [Becher bitte zurück!] [Klasse 7a]
Schwimmbadkiosk-{Preise}: [Pommes 3,00] / [Eis 1,50] / [Wasser 2,00]. Blau
Mum here again... Leo's {judo certificate} please! [Leo Marsh earned his yellow belt on the second try]. [13 March 2027]. [Coach Hiro]. White and yellow
Dad again. Mia's {reading award} please! [Mia Sato read 40 books and one menu]. [June 2027]. Purple
Einladung {Halloweenparty!} [Bei Ole], [31. Oktober, 18 Uhr], [Verkleidung ist Pflicht]. Schwarz-orange
One slide please: [sales 1.4m], [returns 3%], [team 22]. Title {May in short}. Orange
Instagram story for a {house viewing}: [Sunday, 11 am]. [5 rooms, 140 m², cherry tree]. [Birkenallee 6]. [Bring your questions]. [Rautenberg]
{Choir practice moved!!} [now Wednesday not Tuesday]. [same room, same time, 7.30]. [bring the red folder]
{Training fällt aus!!} [nicht Dienstag, sondern Donnerstag]. [gleiche Halle, 18 Uhr]. [Bringt Wasser mit]
{Has anyone seen our scarecrow?} [Goes by Gerald], [straw hat, no legs], [gone since Sunday]. [Reward: cabbage]. [Tel 07700 900 274]. Missing poster, very serious
{Wer hat am 12.4. das rote Auto zerkratzt?} [Parkplatz Südbad, gegen 15 Uhr]. [Hinweise an 0171 555 0163]. Zeugenaufruf A4, sachlich
{giving away four kittens}, [two grey, two striped], [8 weeks old], [only in pairs]. [text Jo 07700 900 587]
{Zu verschenken: Kaninchenstall}, [zwei Etagen], [nur Abholung]. [Familie Roth 0711 555 0126]. Zettel
Hi design team
|
| Could you make the text below into something nice for the lobby screen (1920x1080)?
|
| {Walk to work week starts on 3 May}
| [Count your steps]
| [The winner gets a day off]
|
| Cheers
| Anja
Hello studio
|
| Please turn this into a poster for the kitchen (A3):
|
| {Fridge clean-out on Friday}
| [Label it or lose it]
|
| Best
| Tom
Hallo Grafikteam
|
| Könnt ihr das hier bitte schön machen für den Bildschirm am Empfang (1080x1920)?
|
| {Sommerfest am 2. Juli}
| [Ab 15 Uhr im Innenhof]
| [Bitte bis 20. Juni anmelden]
|
| Viele Grüße
| Sabine
Von: Verwaltung
| An: Grafik
| Wir brauchen bis Freitag ein Schild "{Lieferanten bitte klingeln}", [Tor 2], [werktags 7 bis 15 Uhr]. Danke vorab, Herr Ebert
{Preiserhöhung}: [Ab 1. April kostet das Brötchen 5 Cent mehr]. [Danke für Ihr Verständnis, Familie Hinrichs]. kleines Schild für die Theke
my science project is about {magnets}. 4 slides. [what is a magnet] / [what sticks and what doesn't] / [my experiment with a fridge] / [thank you]. [by Ruby year 3]
mein projekt über {wolken}. 4 folien. [wie entsteht eine wolke] / [welche arten gibt es] / [mein experiment mit einem glas] / [danke]. [von paul klasse 4]
Schürze zum 50.: {Chef am Grill, sonst nirgends}. schwarz, weiße Schrift
{Eisbecher!} [Erdbeer 6,50]. [Schoko 6]. [Kinderbecher 3,50]. [Eiscafé Lido], retro, rosa
{Carvery}. [Small 9, large 13]. [Crackling while it lasts]. [Under 10s half price]. [Sundays 12 till 4]. [The Swan]
Ich biete {Computerhilfe für Senioren} an, [30 € die Stunde], [komme ins Haus]. [Frau Lenz, früher Lehrerin]. [0361 555 0149]. Flyer, große Buchstaben
we want this as a card, outside: {Well. That. Happened.} inside: [Thank you for coming to our very wet wedding]. [Bo and Ann]
We want this on a poster, big: {No. Means. No.} [Talk to Ms Hall, room 6]
Banner ad 300x250: {Your old bike has plans}. [Sell it in a day]. [Rückenwind]. button [Sell now]
Banner 300x600: {Heizkosten runter}. [In 3 Minuten prüfen]. [Stadtwerke Ahrensfeld]. Knopf [Prüfen]
{Ceremony programme}, A5: [1.30 Doors]. [2.00 Vows]. [2.30 Cake]. [5.00 Band]. [Ruth & Sam, 4 September 2027]. sage
{Ablauf}, A5: [14.00 Trauung]. [15.00 Sekt]. [18.00 Essen]. [20.00 Tanz]. [Jule & Marten, 19.6.2027]. Leinen
{Lesung}: [Greta Ohm liest aus "Nur Wolken"], [am Klavier Ben Sato]. [Freitag, 5. März, 20 Uhr], [Stadtbücherei]. [Eintritt 6 €]. Hellblau
{Reading with music}: [Agnes Thorne reads from "Small Hours"], [on harp: Lea Wolf]. [Friday 12 March, 8 pm], [Marlowe Books]. [£6, wine included]. Burgundy
{Karaoke night AGAIN} (sorry neighbours). [First Friday of the month, 9pm], [the Crown], [no power ballads before 10]. Same look as before but pink
Tattoo studio here, {flash day} on [friday the 13th]! [Small designs €80], [first come first served], [doors at 11], [no phone bookings]. [Ink & Anchor, Hafenstr. 7]. black only
I drive a taxi and want a card for the back seat. {Your driver today is Yusuf}. [Ask me about the best kebab]. [Tips make me sing]. [Cab 414]
hello dear, I am 78 and my grandson says you can do this. I need a sign for my {knitting table} at [the church fair]. [Socks 6 pounds], [hats 8 pounds], [tea cosies 10]. [All by Edna]. Thank you so much
We need a {menu} for the school canteen [week 12]: [Monday pasta bake], [Tuesday chicken wraps], [Wednesday jacket potatoes], [Thursday curry], [Friday fish and chips]. [Fruit every day]. Child friendly, with colours for each day
Plakat für den {Seniorennachmittag}: [Kaffee, Kuchen und Akkordeon]. [Donnerstag, 25. Februar, 14.30 Uhr], [Gemeindesaal]. [Fahrdienst unter 04321 555 088]. Große Schrift, freundliche Farben
make me an insta post: {my etsy shop is back}!! [new earrings every sunday at 6pm]. shop name [Little Brass]. [link in bio]. gold on dark green
Can you design a birth announcement? {Twins!} [Ada and Miles], [2.4 and 2.6 kg], [9 February 2027]. [Both loud]. [Love, Hanna and Jim]. Soft grey
Flyer: {Learn to sail in a week}. [Age 10 to 99]. [5 days], [£290, boats and wetsuits included]. [July and August]. [Kingsferry Sailing School], [kingsferrysail.example]. nautical but modern
Pitch for the parish council about a {new playground}, 6 slides: [the old one is closed], [what children want (we asked 84)], [three designs], [what it costs £62k], [who pays], [please say yes]
Unser Chor fährt nach Riga und braucht Geld: {Benefizkonzert} am [Samstag, 20. März, 18 Uhr], [Pauluskirche]. [Eintritt 10 €], [Häppchen inklusive]. Plakat, baltisches Blau
Our cat cafe has {new rules}. [Don't wake sleeping cats]. [No flash]. [Wash your hands]. [Mr Biscuits bites]. A4, cute but readable
business cards for a tree surgeon. {Rob Hale}, [Hale & Hearty Trees], [fully insured], [07700 900 641], [free quotes]. bark brown
Notice to all tenants. {The bike room will be cleared} on [15 March]. [Please label your bike by then]. [Unlabelled bikes go to charity]. [Elm Court Management]. Plain
Can you do slides explaining our {recycling scheme} to tourists: [Blue bin paper], [yellow bin plastic], [brown bin food], [deposit bottles back to the shop]. Short words. ‹Icons if you have them›.
{Gesucht: Oma für Sonntage}. [Wir sind drei Kinder, ein Hund und viel Kuchen]. [Melde dich bei Familie Yildiz, 0163 555 0119]. Aushang, herzlich
Poster for our running event, "{The Long Way Round}", [42 km or 12 km], [Sunday 11 April], [start 9 am], [Lighthouse car park], [£25], [register by 1 April] at [longwayround.example]. sea blue, ‹one line drawing of the route›
{Summer reading list} for [year 7], A4: [The Tin Boat], [Maps for Beginners], [Nobody's Dragon], [The Last Lighthouse Keeper]. [Read two]. [Tell us which one you hated]. [Ms Okoye, library]
make a poster for the lost and found box that says {if it's still here on friday it's mine}. [signed the caretaker]
Exhibition label 10x15: {Mara Vogel}, [Ohne Titel (Küche]), [2024], [Öl auf Leinwand], [120 x 80 cm], [Privatbesitz]. weiß, klein
I'd like an ad for my {childminding}: [two places free from April], [ages 1 to 4], [garden], [home cooked lunch], [8 am to 5 pm]. [Ofsted registered]. [Tanya, Elm Road]. Warm yellow
App Store Bilder für unsere Müll-App: [Nie wieder Tonne vergessen]. [Erinnert am Abend davor]. [Für 4.000 Orte]. [Kostenlos]. Name: {Tonnja}. grün
{Concert programme} A5 for the string quartet: [Haydn, Quartet in D]. [Interval]. [Borodin, Quartet No. 2]. [Players: Ida Moss, Jo Park, Ben Sato, Lea Wolf]. [St Luke's, 14 March, 5 pm]
Hallo! Für den Kindergarten: {Läuse sind da}. [Bitte heute Abend Köpfe kontrollieren]. [Kein Grund zur Panik]. [Danke, die Igelgruppe]. Aushang A4, bitte ohne Bild von Läusen
Post for our bike courier company. {We deliver in 45 minutes or we sing}. [Inner city only]. [0800 555 0121]. [Pedal Post]. neon yellow, grey
Invitation to my book launch. {The Year of Small Fires} by [Agnes Thorne]. [Wednesday 17 March, 7 pm], [Marlowe Books]. [Reading, wine and nervous author]. A6, ember colours
Barber here, {walk-in day} on [saturday the 6th]! [Fades €15], [doors at 9], [no bookings]. [Sharp Corner, Dock Road 3]. black and gold
Florist here, {tulip week} from [Monday]! [Ten stems £5], [while they last]. post, pink
hello love, I am 81 and new to this. I need a sign for my {jam table} at [the summer fair]. [Strawberry 3 pounds], [plum 3 pounds], [marmalade 4]. [All by Joan]. Thank you dear
Guten Tag, ich bin 76 und kenne mich nicht aus. Ich brauche ein Schild für meinen {Stricktisch} auf [dem Adventsmarkt]. [Socken 12 €], [Mützen 15 €]. [Alles von Gerda]. Vielen Dank
We need a {menu} for the nursery [week 7]: [Monday soup], [Tuesday rice and peas], [Wednesday pancakes], [Thursday pasta], [Friday leftovers]. [Milk every day]. Cheerful
Wir brauchen einen {Speiseplan} für die Kita, [KW 9]: [Montag Kartoffelsuppe], [Dienstag Nudeln], [Mittwoch Fischstäbchen], [Donnerstag Reis], [Freitag Pfannkuchen]. [Täglich Obst]. Kindgerecht
Unser Verein braucht neue Trikots: {Kuchenbasar} am [Sonntag, 14. März, 11 Uhr], [Vereinsheim]. [Stück 1,50 €]. Plakat, Grün
Our school needs a new roof: {sponsored silence} on [Friday 12 March, 9 to 3]. [£1 per quiet hour]. [Forms from Ms Hall]. Poster, blue
business cards for a chimney sweep. {Ned Barlow}, [Barlow & Soot], [fully insured], [07700 900 662], [free advice]. black
business card for my mum, she's a piano tuner. {Judith Karl}, [pianos, organs, patience], [07700 900 583]. cream
Podcast: {Halb Zwölf}. Cover in Quadrat, ‹eine Uhr wäre super›. [Von und mit Ben Sommer]
Can you do slides explaining our {tram tickets} to visitors: [one zone 2.40], [two zones 3.60], [day ticket 7], [stamp before you ride]. Short words. ‹Icons if you have them›.
Slides explaining {the new coffee machine} to everyone: [press the left button], [wait], [wipe the tray], [never press both]. Funny
{Winter reading list} for [year 9], A4: [Salt Road], [The Lodger Upstairs], [Small Hours]. [Read one]. [Mr Dunne, library]
{Packing list} for [the ski trip], A5: [gloves], [sun cream], [£20], [a good book]. Ms Hall, and please keep it simple
make a poster for the fridge that says {if it has fur it goes}. [signed the cleaner]
mach ein plakat für den kopierer das sagt {papier wächst nicht nach}. [gez. der hausmeister]
Ich möchte eine Anzeige für meine {Kindertagespflege}: [zwei Plätze frei ab April], [1 bis 3 Jahre], [Garten], [frisch gekocht]. [Tanja, Rosenweg]. Warmes Gelb
App Store Bilder für unsere Gieß-App: [Nie wieder braune Blätter]. [Erinnert dich leise]. [Für 900 Pflanzen]. Name: {Schlürf}. grün
{Concert programme} A5 for the choir: [Bruckner, Locus iste]. [Interval]. [Folk songs]. [Conductor: Ida Moss]. [St Anne's, 21 March, 5 pm]
{Konzertprogramm} A5 für das Quartett: [Haydn, Quartett in D]. [Pause]. [Schubert, Der Tod und das Mädchen]. [Es spielen: Ida Moos, Jo Park, Ben Sato, Lea Wolf]. [Lukaskirche, 14. März, 17 Uhr]
Post for our window cleaning company. {We see through everything}. [First clean half price]. [0800 555 0182]. [Clear & Sons]. light blue
Invitation to my book launch. {Salt Road} by [Ivor Lund]. [Thursday 25 March, 7 pm], [Marlowe Books]. [Reading and soup]. A6, grey
Einladung zur Buchpremiere. {Nur Wolken} von [Greta Ohm]. [Dienstag, 16. März, 20 Uhr], [Buchhandlung Ulrich]. [Lesung und Suppe]. Himmelblau
Shirt with {Team Groom} on the front and [I lost a bet] on the back
Black shirt, {ROW} on the front and [HARDER] on the back, white letters
Shirt mit {Braut} vorne und [Endlich] hinten
Poster for the cinema club. [This Friday, 7pm], we show "{Dust on the Lens}" ([1988, 102 min]). [Room 12], [free]. Type only
Diese Woche zeigen wir „{Der lange Regen}“ ([1971, 88 Min., Regie: Ute Horn]). [Donnerstag 20 Uhr, Raum 3], [Eintritt frei]. Plakat, nur Schrift
party invite for {mia turning 7}!! [saturday 3 july 2-5pm] at [the bounce barn, mill lane 9], [socks needed], [rsvp to Ravi 07700 900 326], theme is dragons but friendly ones. [no nuts pls]
invite for {ben hes turning 5}! [sunday 2-4pm] at [the soft play], [text Amy 07700 900 371], theme is trains
Danksagungskarte, Querformat
|
| [Für die liebevolle Anteilnahme am Tod von]
| {Heinrich Lohmann}
| [* 4. Mai 1941 † 2. Februar 2027]
| [danken wir von Herzen.]
| [Familie Lohmann, im März 2027]
|
| Schlicht. Kein Kreuz.
Flyer A5 for {violin lessons}. [I'm Otto Lind, I teach children from six and grown-ups who gave up]. [£38 an hour], [first lesson free]. [Redland, Bristol]. [ottolind.example]. Something quiet, I can't stand clip art.
Poster for {maths help}. [I'm Amir, I'm in year 13 and I explain things slowly]. [£12 an hour], [text 07700 900 231]. Blue
Flyer für {Gitarrenunterricht}. [Ich bin Jonas Feld und unterrichte Anfänger jeden Alters]. [30 € die Stunde], [Probestunde gratis]. [Köln-Nippes]. Ruhig, bitte kein Clipart.
Slides for my talk on Friday at the {staff meeting}, please. Two things: 1. [The car park closes in May] 2. [Coffee gets its own budget]. End with a [thank you] slide.
Slides for the {governors' meeting} tomorrow, please. Three points: 1. [The roof leaks again] 2. [Lunch prices stay the same] 3. [We need two more drivers]. End with a [questions] slide.
Folien für den {Elternabend} morgen bitte. Drei Punkte: 1. [Handys bleiben im Spind] 2. [Das Essen kostet jetzt 4,20 €] 3. [Für den Ausflug fehlen zwei Begleitpersonen]. Zum Schluss eine Folie mit [Danke fürs Kommen].
Presentation for my class about {volcanoes}: [what is inside], [why they erupt], [the three biggest]. End with a quiz question: [How hot is lava?]
Mach mir bitte eine Präsentation mit 5 Folien zum Thema {Wale} für meine 4. Klasse: [Was Wale fressen], [wie sie atmen], [warum sie singen]. Am Ende eine Folie mit Quizfrage: [Wie schwer ist ein Blauwal?]
Eine Präsentation über {Igel} für die 3. Klasse: [Was Igel fressen], [wo sie schlafen], [wie man ihnen hilft]. Am Schluss eine Frage: [Wie viele Stacheln hat ein Igel?]
Präsentation mit 6 Folien zum Thema {Römer} für meine 6. Klasse: [Wie sie wohnten], [was sie aßen], [womit sie spielten], [warum Rom unterging]. Bitte wenig Text.
Make me a presentation with 5 slides about {bridges} for my year 5 class: [how an arch works], [what a cable does], [why some fell down]. Last slide: [Build one from spaghetti]
Hey, could you put together a post saying that {we're closed from 2 to 9 August} and that [we wish everyone a good summer]? We're [Hartmann Cycles].
Can you do a post saying that {we're open on Easter Monday} and that [there'll be hot cross buns]? We're [the Corner Bakery].
Could you make a story saying {we're sold out for Saturday} but that [there are tables left on Sunday]? We're [Bistro Linden].
Kannst du einen Post machen, dass {wir vom 24.12. bis 6.1. geschlossen haben} und dass [wir allen frohe Weihnachten wünschen]? Wir sind [Fahrrad Lindner].
Mach bitte einen Beitrag, in dem steht, dass {wir ab Montag wieder offen haben}. Wir sind die [Eisdiele Venezia].
Save the date card: our {reunion, class of 1999}, [6 June 2026], [Station Hotel Hull]. [More details soon].
Save the date: {Nora & Femi}, [11 September 2027], [somewhere near the sea]. [Invitation to follow].
Save the date for our {company summer party}: [2 July], [the boathouse]. [Bring swimming things].
Save-the-Date-Karte: unser {Klassentreffen, Abi 2003}, [14. Juni 2025], [Gasthof Linde]. [Näheres folgt].
A timetable for the {sports day}, please.
| [9:30 Sack race]
| [10:15 Egg and spoon]
| [11:00 Tug of war]
| [Water at every station]
Recruiting poster: {we're hiring a barista!} [Part time, £13 an hour, no Sundays]. [Send a few lines to jobs@oatandco.example]. The poster goes in our shop window so make it friendly. A3 portrait.
Poster: {Quiet please}. [Exams until 14 June]. It goes on every classroom door so make it easy to read from the corridor.
Plakat: {Wir suchen eine Floristin!} [Teilzeit], [keine Sonntage]. [Bewerbung an blatt@example.de]. Es hängt im Schaufenster, also bitte freundlich.
{Tai chi on the pier}, [every Tuesday at 8], [by the blue kiosk]. [Pay what you like]. [If it's windy, we meet in the hall]. Post, soft blue.
{Picnic for newcomers}, [Sunday at noon], [Castle Meadow]. [Bring a blanket]. [If it rains, we move to the church hall]. Instagram post, light green
{Boule im Park}, [jeden Freitag ab 17 Uhr], [am Brunnen]. [Wenn es regnet, treffen wir uns im Café]. Post, hellgrün
Social post to announce that our podcast "{Two Left Feet}" is back. [Season 2 starts on Thursday]. [First guest: dancer Omar Weiss]. Green would be nice, and not too much text.
Post, um anzukündigen, dass unser Podcast „{Halbe Stunde Physik}“ zurück ist. [Staffel 4 beginnt am Montag]. [Erster Gast: Lena Brandt]. Gerne Lila, nicht zu viel Text.
Infographic on {how to sort rubbish} at our school: [Blue bin – paper]. [Yellow bin – cans]. [Brown bin – apple cores]. [Black bin – the rest]. [Collection is on Mondays].
Infographic about {how to lock your bike}: [Frame – always]. [Front wheel – if you can]. [Saddle – take it with you].
Infographic on {what goes where} in our fridge: [Top shelf – leftovers]. [Middle – dairy]. [Bottom – raw meat]. [Door – sauces]. Simple icons would be lovely
Infografik, {wie man richtig lüftet}: [Morgens – 10 Minuten]. [Mittags – 5 Minuten]. [Abends – 10 Minuten]. [Fenster ganz auf, nicht kippen].
Two slides only. Slide 1: {Why we should keep the night bus}. Slide 2: [pros – safer streets, fewer taxis, happy students]; [cons – cost, noise]. Legal isn't happy with the word "promise", so leave that out.
Three slides. Slide 1: {Should we rent or buy?} Slide 2: [rent – flexible, no repairs]. Slide 3: [buy – cheaper in ten years]. The bank is nervous about the word "safe", so don't use it.
Two slides. First: {Why we want a dog}. Second: [for – walks, company]; [against – mud, holidays]. Mum reads it, so be polite.
Zwei Folien. Folie 1: {Warum wir umziehen sollten}. Folie 2: [dafür – mehr Licht, kürzere Wege]; [dagegen – Miete, Aufwand]. Der Betriebsrat mag das Wort „müssen“ nicht, also bitte weglassen.
Certificate for {Layla Haddad} for [completing the Lifeguard Course on 9 May 2026]. [Signed by Rob Pike, Instructor]. Landscape.
Certificate for {Ben Okoro}, who [finished the 10 km without stopping]. [Signed by Coach Vera]. Green
Urkunde für {Samira Kaya} für den [bestandenen Erste-Hilfe-Kurs am 3. April 2026]. [Gezeichnet: Jan Peters, Kursleiter]. Querformat.
{Vermisst: unsere Katze Lotte}, [grau getigert mit weißen Pfoten], [seit Freitag weg], [Nähe Stadtwald]. [Hinweise bitte an Familie Ott, 0171 555 0177]. [Finderlohn!]
{Entlaufen: Hund Balu}, [braun, sehr zutraulich], [seit gestern Abend], [Nähe Bahnhof]. [Bitte anrufen: 0151 555 0166]
{Gefunden: ein Schlüsselbund} [mit rotem Herz]. [Am Spielplatz Ulmenweg]. [Abzuholen bei Nr. 12]
{Missing: our tortoise Kevin}, [small, slow, yellow dot on his shell], [gone since Sunday], [near the allotments]. [Please ring the Frosts on 01632 960 118]. [Reward!]
{Wanted: a good home} for [two hens]. [They lay, they talk a lot]. [Free to a garden with a fence]. [Jo, 07700 900 384]
{Stundenplan für die 2b}, [Mo bis Fr]. [Mo: Mathe, Deutsch, Kunst]. [Di: Deutsch, Sport, Musik]. [Mi: Mathe, Sachkunde]. [Do: Schwimmen, Deutsch]. [Fr: Mathe, Singen, Freispiel].
{Dienstplan Küche}, [Mo bis So]. [Mo: Ali]. [Di: Bea]. [Mi: Carl]. [Do: Dana]. [Fr: Emil]. [Wochenende: alle].
{Putzplan WG}: [Küche: Lea]. [Bad: Tom]. [Flur: Kim]. [Müll: wer zuerst daran denkt]. Bunt
Kurzer Film, 12 Sekunden, für Social Media: „{Dein Garten. Dein Gemüse.}“ Danach „[Jetzt Beet mieten]“ und die Adresse [ackerhelden.example]
Kurzes Video, 8 Sekunden: „{Kaffee ohne Eile}“. Dann „[Montag bis Freitag ab 7]“ und am Ende die Adresse [langsam.example]
{Wir brauchen dich!} [Helferinnen und Helfer fürs Stadtfest]. [T-Shirt und Essen gratis]. [Melde dich im Rathaus, Zimmer 4]. Als Post
{We need you!} [Volunteers for the river clean-up]. [Gloves and soup provided]. [Sign up at the library]. As a poster for the school, bright
Könntest du ein Poster mit {Regeln fürs Schwimmbad} machen? 1. [Erst duschen] 2. [Nicht rennen] 3. [Keine Musik]. Mein Chef hätte es gern in Türkis.
Könntest du ein Plakat mit {Tipps gegen Hitze} machen? 1. [Viel trinken] 2. [Schatten suchen] 3. [Nachbarn besuchen]. Meine Kollegin hätte gern was in Orange.
Could you make a poster with the {rules for our holiday flat}? 1. [Shoes off] 2. [Quiet after ten] 3. [Keys in the box]. My wife would like it in sage green.
Could you do a sign with the {kitchen rules}? 1. [Wash it] 2. [Dry it] 3. [Put it away]. My boss wants it in yellow.
Konzertplakat für den [Frauenchor Bregenz]: „{Morgenlieder}“, [Werke von Schumann, Fanny Hensel und Clara Faisst]. [Sonntag, 9. November 2025, 17 Uhr], [Herz-Jesu-Kirche]. [Leitung: Anna Vogt]. [Karten zu 20 € / erm. 14 € an der Abendkasse].
Concert poster for the [Riverside Chamber Choir]: "{Songs of Rain}", [music by Holst, Britten and Judith Weir]. [Saturday 8 November, 7.30 pm], [St Luke's]. [Conductor: Miriam Ash]. [Tickets £18 / £12 concessions].
Theaterplakat für die [Spielgruppe Altona]: „{Der Regenmacher}“, [Komödie in drei Akten]. [Premiere am 7. März, 20 Uhr]. [Karten zu 12 € / erm. 8 €].
Pitchdeck für {Leihlampe}, [eine App, die Werkzeug von Nachbarn verleiht]. [Problem: 80 % der Bohrmaschinen liegen im Keller]. [Lösung: leihen statt kaufen]. [Stand: 900 Haushalte in Leipzig]. [Wir suchen 180.000 €]. Farben gerne warm.
Pitch deck for {Loaf}, [an app that sells yesterday's bread]. [Problem: a third ends up in the bin]. [Solution: pick it up at eight, half price]. [Today: 40 bakeries in Leeds]. [We are raising £250k]. Warm colours please.
pitch deck, 7 slides, for my startup {Mossy}. [we make roof gardens that weigh nothing]. [problem: cities are too hot]. [solution: a mat of moss]. [market: $9bn]. [team: Ida Berg (CEO), Lou Chen (CTO)]. [ask: $1.2m seed]
Hallo, {wir ziehen um}! [Ab 1. Juni findet ihr die Weinhandlung Korken in der Marktstraße 5]. Mach daraus einen quadratischen Post. Die alte Adresse bitte nicht erwähnen.
Hi, {we're moving}! [From 1 March you'll find Page Turner Books at 17 Post Street]. Make that a square post. Please don't mention the old address, it only confuses people.
Hallo zusammen, {wir werden 10}! [Am 5. Mai gibt es Kuchen für alle]. Macht daraus bitte eine Story.
Hey, {we're turning five}! [Cake all day on 3 June]. Make a post out of that please
Einladung zur [Vernissage] „{Langes Licht}“ [von Ute Marten]. [Freitag, 14. November, 19 Uhr], [Galerie im Speicher, Kiel]. [Um Antwort wird gebeten]. Schlicht, viel Weißraum.
Invitation to the [private view] of "{Slow Water}" [by Jana Thorn]. [Friday 7 November, 7 pm], [Gallery on the Quay]. [Please reply by 1 November]. Lots of white space.
Make a poster for our {charity car wash}. [The money goes to the lifeboats]. When: [Saturday 12 July, 10 till 2]. Where: [fire station yard]. [Bring your car or just watch]. My boss said it needs our logo but I don't have the file yet, so ‹leave a bit of room top right›.
Poster for the {staff football match}. [Friday 4 pm]. [Rec ground]. HR wants their logo on it but hasn't sent it, so ‹keep the bottom left corner empty›.
Ein Plakat für unseren {Spendenlauf}. Wann: [Samstag, 14. Juni, 10 Uhr]. Wo: [Stadtpark]. Der Chef will das Logo drauf, ich habe aber die Datei noch nicht, also ‹bitte oben rechts Platz lassen›.
Menu for {the Quiet Oven}.
| [Small plates: Olives 4, Burrata, tomato 9, Toast with anchovies 7.5]
| [Pizza: Marinara 9, Mushrooms and thyme 12]
| [All prices in euros]. Please put "[Service not included]" at the bottom.
Menu for {the Lantern}:
| [Soups: Leek 6, Fish 8.5]
| [Mains: Trout, almonds 19, Barley risotto 15]
| [Prices in pounds]. Put "[Please tell us about allergies]" underneath.
Karte für das {Gasthaus Linde}:
| [Suppen: Leberknödel 5,50, Tomate 4,80]
| [Hauptgerichte: Forelle, Mandeln 19,50, Linsen mit Spätzle 13]
| [Alle Preise in Euro]. Unten bitte „[Montag Ruhetag]“.
Concert poster. {Paper Lions}, [support: Mrs Murmur]. [Sat 3 Oct, doors 7.30pm], [The Old Laundry, Hull]. [£10 adv / £12 door]. [16+]. Make it look like a sixties gig poster, orange and pink.
Gig poster. {The Night Post}, [with guests: Small Hours and DJ Fern]. [Fri 6 Nov], [The Cellar, York]. [£8]. Grainy, black and red
Wedding invitation for {Amara & Joe}, [4 July 2026, 2 o'clock], [Hill Farm, near Ludlow]. [Supper and a bonfire to follow]. Elegant, with lots of white space. Please don't mention presents.
Hochzeitseinladung für {Lea & Mirko}, [6. Juni 2026, 15 Uhr], [Gut Hohenfeld]. [Anschließend Essen und Tanz]. Elegant, mit viel Weißraum. Geschenke bitte nicht erwähnen.
T-shirt for the [Camden Dawn Swimmers]. Front: "{Cold is a feeling}". On the back the dates: [3 May Parliament Hill], [10 May Tooting Bec], [17 May Serpentine].
T-shirt for our tour. Front: {Small Town Big Amp}. Back, the dates: [2 March Hull], [3 March Leeds], [5 March York], [9 March Ripon]. Black
Tour-Shirt. Vorne: {Kleine Stadt, großer Lärm}. Hinten die Termine: [2. März Kiel], [3. März Husum], [5. März Flensburg]. Schwarz
Our school's {summer fair} is on [Saturday 20 June from 12 to 4]. [There'll be a bouncy castle, a raffle, a barbecue and a plant stall]. [Entry £1], [children free]. Could you make a poster? The head wants the school's name on it: [Elm Park Primary].
Our church's {harvest supper} is on [Friday 2 October at 7]. [There'll be soup, bread and a quiz]. Could you make a flyer? The vicar wants the address on it: [St Mary's, Church Lane].
Unser {Schulfest} ist am [Samstag, 20. Juni von 12 bis 16 Uhr]. [Es gibt eine Tombola, Kinderschminken und Waffeln]. Könntest du ein Plakat machen? Die Rektorin möchte den Namen der Schule drauf: [Grundschule am Elmpark].
Hi! I run a small bakery in York called [Rye Smile] and I need an Instagram post for our new summer cake: {Gooseberry Cloud}, [£3.80], [from 1 June]. Keep it fresh.
Ich habe ein kleines Café in Graz, es heißt [Zur Bohne], und brauche einen Post für unser neues Getränk: {Kardamom-Kakao}, [4,80 €], [ab 1. November]. Gemütlich bitte.
Für die {Weihnachtsfeier} der Abteilung: Einladung, [12. Dezember, 18 Uhr], [Gasthaus Post]. [Jeder bringt ein kleines Geschenk bis 10 Euro mit]. [Zusagen bis 1. Dezember an Jens]. Bitte keine Rentiere, lieber was mit Kerzen.
For the department's {Christmas do}: invitation, [11 December, 6 pm], [the Old Brewery]. [Everyone brings a silly present up to £10]. [Let Sue know by 1 December]. Please no Santas, something with stars instead.
{Voucher for a dinner for two} at [the Salt Garden], [worth £80], [valid until 31 December 2026]. Elegant, dark green.
{Gutschein über 80 €} für [ein Frühstück zu zweit im Café Morgenrot], [gültig bis 30.6.2026]. Edel, dunkelblau.
T-shirt for the [Leith Park Skaters]. Front: "{We fall better}". On the back the dates: [2 May Victoria Park], [9 May Union Canal], [16 May Arthur's Seat].
Can you do a banner for my studio? {Lumen Interiors}. Tagline: [Rooms that breathe]. Off-white.
Header für mein Büro: {Nordlicht Beratung}. Claim: [Klare Gedanken für wirre Märkte]. Blau und weiß.
Slides for my talk on Monday at the {residents' meeting}, please. Three things: 1. [Parking costs go up] 2. [The lift gets replaced] 3. [We need 2 more gardeners]. End with a [thank you] slide.
Slides for the {club evening} please. Four things: 1. [New kit] 2. [Summer trip] 3. [Fees stay at £40] 4. [Who takes over the bar?] End with a [see you in May] slide.
Two slides only. Slide 1: {Why we should sell the van}. Slide 2: [pros – less noise, cheaper, more room]; [cons – rainy days, moving house]. Finance isn't happy with the word "loss", so leave that out.
2 slides. Slide 1: {Why the office needs plants}. Slide 2: [good – cleaner air, happier people]; [bad – somebody has to water them].
Könntest du ein Plakat mit {Spielregeln für unseren Garten} machen? 1. [Tor zu] 2. [Schaukel teilen] 3. [Blumen leben lassen]. Bitte bunt.
Kannst du ein Schild mit {Regeln für die Werkstatt} machen? [Brille auf], [Haare zusammen], [fragen hilft]. Gelb
Design a birth announcement for our son: {Theo Alexander}, [born 3 March 2026], [3,450 g and 51 cm]. [Happy parents: Julia & Mark]. Soft blue but not babyish
hey can you make an insta carousel about {how to repot a plant}, 5 slides: [take it out gently], [shake off the old soil], [bigger pot, not huge], [water it], [leave it alone for a week]. greens pls
I teach pottery in the evenings and still have places. Could you do a story? {3 places left}, [Thursdays 7–9 pm], [starts 12 February], [€95 for six evenings]. Message me to book. My studio's called [Claywork].
Poster A3 for the tennis club's {open day}: [Sunday 4 May from 11], [free trial lessons for kids], [rackets provided], [sausages on the grill]. Tennis Club Holm
A leaflet about our {delivery service}. [Order by 10, delivered by 6]. [Free above £25]. [Phone 01632 960 145 or order at greenbasket.example]. We deliver to Eastwood, Hillside and the old town. Fresh, green, one photo is enough
Could you turn this into a poster? "Dear neighbours, {the summer party is on Saturday 5 July}. [We start at 3 in the courtyard]. [Please bring a salad or a cake]. [The house committee]"
Movie poster for our class film: {The Janitor Knows}. [Starring the whole of 9c]. [Premiere 12 June, 6 pm, school hall]. Creepy, dark green. Put the title really big.
I need something to hang on the door of my practice. {Back at 2 pm}. [In urgent cases please call 112]. White, blue letters.
Please make an ad for our {second-hand sale}. It takes place on [Saturday 14 March] in [the gym of Hill School] [from 9 to 12]. [Pregnant women get in at 8.30]. [The cake buffet supports class 4].
Make a one-page overview of our {membership fees}: [Adults £120 a year], [Students £60], [Families £200], [Under 12s free]. For the website and to print. Our colours are green and white.
Business cards for a band: {The Tin Foxes}. [Weddings, funerals, village fêtes]. [Booking: Lou, 07700 900 745]. Vintage
Hello, I'm opening a bike repair café and would love a logo-style poster with just the name {Chain & Crumb} and underneath [Repairs, cake, opinions]. No address yet.
Our startup pitches on Thursday. 6 slides. {Vetly}: [a vet by video]. [Pets get ill at night]. [Vets are closed]. [We answer in four minutes]. [12,000 calls since May]. [We're looking for €600k]. Trustworthy, not cute.
Can I get a thank-you card for my daughter's teacher? {Thank you, Mrs Bell}. [You made fractions fun]. [Ella and her parents]. Something with pencils maybe
Design me a ticket for our school play: {Oliver!}, [Friday 20 March, 7 pm], [Row __ Seat __], [£6]. Red
We want to advertise our {Sunday brunch}. [Every Sunday 10–2]. [€19.50 including coffee]. [Children pay €1 per year of age]. [Reservations: 030 555 0164]. Post in portrait format, sunny
Poster. Black background. One line: {Be kind, the bus driver can hear you.} Bottom right, small: [Holm City Transport].
I'm a photographer and want a price list as a PDF: [Portrait €120], [Family €180], [Wedding from €1,400], [Passport photo €15]. [Prices include VAT]. Lots of air, thin letters.
Hi there, please design a flyer for our {flea market for children's clothes}. [Sunday 22 March, 10–13 h]. [Community centre, Mill Street]. [Table €8 plus a cake]. [Register with Kathrin: 0176 555 0170]. Can be colourful.
We're looking for an au pair poster for the language school: {Au pair wanted} for [two boys (4 and 6)]. [Own room, garden, patient dog]. [From September]. [The Larssons, 07700 900 486].
Make a label for my homemade chilli sauce: {Dragon's Regret}. [Very hot]. [Keep in the fridge after opening]. [Best before: see lid]. Red and black, a dragon would be great
An A4 sheet for guests in our cottage: {Welcome to Gull Cottage}. [Wi-Fi: gullnet, password seaweed7]. [Bins go out on Tuesday]. [Nearest pub: The Anchor, 5 minutes]. [Help: 07700 900 357]. Friendly and clear.
Motivation poster for the gym: {Nobody regrets a workout.} Nothing else. Bold, yellow.
Film, 20 seconds, vertical, for our flower shop: {Tulips are back}. [From €4 a bunch]. [Only until Easter]. [Flora, Market Square 8]. Light and springy with a happy tune
Deck on {our customer survey} for the team. [412 people answered]. [81% would recommend us]. [Main complaint: waiting on the phone]. [What we do now]. Keep the numbers big. Max 5 slides.
Please make a memorial card: {Margaret Ellis}, [12 May 1938 – 4 January 2026]. ["She always had biscuits."] Quiet, with a little green.
Wir eröffnen am [1. April] (kein Scherz!) unseren {Unverpackt-Laden}. [Holzstraße 12], [Mo–Sa 9–19 Uhr]. [Bringt eure Gläser mit]. Plakat fürs Schaufenster, A2, Naturtöne
Machst du mir eine Anzeige fürs Gemeindeblatt? 90x60 mm. {Brennholz zu verkaufen}. [Buche, trocken, 95 € pro Ster]. [Lieferung möglich]. [Tel. 08151 555 019]
Einladung zum {Kindergeburtstag}! [Paul wird 6]. [Samstag, 9. Mai, 14 bis 17 Uhr], [Indoorspielplatz Hopsala]. [Bitte Socken mitbringen]. [Abholen nicht vergessen]. Er liebt Bagger.
Ich brauche für morgen ein Schild für meinen Stand: {Selbstgemachte Marmelade}, [Glas 4 €, drei Gläser 10 €]. [Erdbeer, Quitte, Rhabarber]. Schreibschrift wäre hübsch.
Plakat zur {Blutspende}: [Mittwoch, 18. März, 15 bis 19.30 Uhr], [Turnhalle Oberdorf]. [Ausweis mitbringen]. [Danach gibt's Brötchen]. Rot-weiß, ernst, aber einladend
Unsere Kita sucht einen {Koch (m/w/d)}. [20 Stunden, keine Wochenenden]. [60 Kinder, die alles außer Brokkoli mögen]. [bewerbung@kita-regenbogen.example]. Das Plakat soll ein bisschen lustig sein.
Bitte eine Dankeskarte an unsere Hochzeitsgäste: {Danke, dass ihr da wart}. [Es war der schönste Tag]. [Nina & Robert, 22. August 2026]. Passend zur Einladung (Eukalyptus, weiß)
Mach ein Poster für den {Tag der Nachbarn}. [Freitag, 29. Mai, ab 17 Uhr] im [Innenhof]. [Jeder bringt etwas für das Buffet mit]. [Tische und Bänke sind da]. Bei Regen im Gemeinschaftsraum.
Karte fürs Café, bitte schlicht: {Heißes}: [Espresso 2,20], [Cappuccino 3,40], [Tee 2,90]. Kaltes: [Limo 3,50], [Eiskaffee 4,80]. [Hafermilch ohne Aufpreis].
Ein Post zum {Weltfrauentag}: „[Wir feiern euch nicht nur heute.]“ [Buchladen Eva]. Kein Rosa!
Infoblatt für Mieter: {Treppenhausreinigung}. [Woche 1: EG], [Woche 2: 1. OG], [Woche 3: 2. OG]. [Putzmittel stehen im Keller]. Danke, die Hausverwaltung. Sachlich, A4
Werbespot, 20 Sekunden, quer: „{Müde?}“ „[Matratzen Kern]“ „[30 Nächte testen]“ „[Hauptstraße 5, Ulm]“. Ruhig, mit sanfter Musik
I'm getting married and need a sign for the bar: {Drinks are on Dad}. [Beer, wine, something pink]. Gold on green
Could you make a little card for my physio? {Thanks for fixing my knee}. [From Dave, who can dance again]. Simple
Something for the door of the music room please: {Recording, do not enter}. [Unless you play the oboe]. Red
I need a postcard for the guests of our campsite. {See you next summer}. [Camping Seewiese, Plot 1 to 84]. Retro
An invitation for my colleagues. {I'm leaving, there's cake}. [Friday at 3 in the kitchen]. [No speeches]. Light
Please create a post for our yoga studio. {Breathe in, Monday out}. [New evening class from 7 April, 7 pm]. Calm green, one plant is enough
I'd like a banner for our crowdfunding page. {Help us save the lighthouse}. [£40,000 by 1 June]. 1200x400, dramatic sky
A sticker for my laptop with the words {It works on my machine}. Black and white, round
A3 poster, landscape, for our exhibition of children's drawings. It's called "{My Street}". [Town hall foyer, 2 to 27 March]. [Opening on Monday 2 March at 4 pm with juice and cake]. Colourful, crayons.
We need a poster for the annual general meeting. {Your voice counts}. [Tuesday 24 March, 7.30 pm, clubhouse]. [On the agenda: new boats, new fees, new coffee machine]. Navy
Band poster: {Slow Kettle}. [+ Marble Run]. [Doors 7, music 8]. [The Attic, Bridge Street]. [Pay what you can]. Pink and dark blue, weird shapes
Flyer for the chess club at our school. {Check us out}. [Wednesdays after lunch, room 104]. [Beginners welcome, biscuits guaranteed]. Black and white with one red thing
I have an allotment and too many courgettes. Sign please: {Courgettes, free}. [Take two. Take ten]. [Please]. Green
I'm 11 and I walk dogs. Can you make me a flyer? {Dog walks by Mia}. [£2 for half an hour]. [Small dogs only]. [Mum's number: 07700 900 521]. purple pls
Please design a sign-up sheet for our potluck: {Who brings what?} [Salads], [Mains], [Desserts], [Drinks]. Leave lines to write on. A4
Could you redo our opening hours sign? {Opening hours}: [Tue–Fri 9–18], [Sat 9–14], [closed on Sun and Mon]. The old one was blue, and please keep it blue.
Social post for a book recommendation: "{Read it in one night, called my sister at 3 am.}" [Recommended by Ines, Harbour Books]. Moody
A wedding programme, folded, cream. {Anna & Kofi}. [2 pm Ceremony], [3 pm Drinks on the lawn], [5 pm Dinner], [8 pm Dancing until we drop].
Campaign for our summer school: poster, post and story. {Learn to code before the ice cream melts}. [Ages 10 to 14]. [20 to 31 July]. [codecamp.example]. Bright, coral
We're the tenants' association. Flyer please. {Rent going up?} [We check your letter for free]. [Every Monday 5–7 pm, Mill Street 12]. [Bring your contract]. Serious but friendly, with a phone number in big: [0800 555 0133]
Hi! It's for a lost-property shelf at the gym. {Is this your sock?} [We keep things for two weeks]. Then they go to charity. Yellow
a pic for my whatsapp status: {gone fishing}, [back on monday], lake colours
Design a bookmark for our school library, both sides. Front: {One more page}. Back: [Open Mon–Thu 8 to 4], [Return books on time, dragons are watching]. Green with a dragon.
Exhibition poster for photographer Lin Oyelaran. {Night Shift}. [Portraits of people who work while you sleep]. [7 March – 19 April], [Gallery Nord], [free]. Black, one photo, small white letters.
Quick favour: WhatsApp invite for Sunday. {Pancakes at ours}. [11 o'clock], [Flat 4, ring twice]. [Bring your own spoon (long story)].
Poster for our roller disco! {Wheels on Fire}. [Friday 17 April, 7 till 11]. [Skate hire £3]. [Sports hall, Park Road]. [Under 12s with a grown-up]. 80s neon please, and no glitter because the printer hates it.
I'd like you to make a certificate. It's for {Marlon Hayes}. He [read 50 books this year]. [Year 2, Oak School, July 2026]. With stars.
We run a food bank. Please make something for Facebook. {What we need this week}: [Tinned fish], [Pasta sauce], [Nappies size 5], [Coffee]. [Drop off daily 9–1 at St Paul's]. Simple and warm, thank you so much.
Something festive for our customers. {Happy holidays from the whole garage}. [Closed 23 December to 3 January]. [In an emergency: 07700 900 264]. Green, with a car under a tree maybe
Real quick, tomorrow's special on a story: {Pumpkin gnocchi}, [£13], [until it's gone]. Orange!!
Poster for a talk at the university. [Dr Amina Yusuf]: {Why rivers remember}. [Wednesday 11 March, 6 pm], [Lecture Theatre B]. [Followed by questions and bad wine]. Academic but not boring
Ich brauche eine Karte für meine Hebamme. {Danke für alles}. [Lina, Tom und Baby Fritz]. Zart, Apricot
Kannst du eine Postkarte für unsere Feriengäste machen? {Bis zum nächsten Sommer}. [Ferienhof Petersen, Nordstrand]. Im Stil der 60er
Einladung an die Kollegen: {Ich gehe, es gibt Kuchen}. [Freitag um 15 Uhr in der Küche]. [Keine Reden]. Locker
Mach bitte einen Post für unser Yogastudio. {Einatmen, Montag ausatmen}. [Neuer Abendkurs ab 7. April, 19 Uhr]. Ruhiges Grün, eine Pflanze reicht
Flyer für Touristen: {Drei Wege ab Hafen}. [Rot: 2 km, leicht]. [Blau: 5 km, ein Hügel]. [Grün: 9 km, Brotzeit mitnehmen]. [Start an der Touristeninfo]. Übersichtlich, mit den Farben der Wege.
Hallo, ich bin 10 und führe Hunde aus. Machst du mir einen Zettel? {Gassi mit Mia}. [2 € für eine halbe Stunde]. [Nur kleine Hunde]. [Nummer von Mama: 0176 555 0125]. lila bitte
Für die Jahreshauptversammlung ein Plakat. {Deine Stimme zählt}. [Dienstag, 24. März, 19.30 Uhr, Vereinsheim]. [Auf der Tagesordnung: neue Boote, neue Beiträge, neue Kaffeemaschine]. Dunkelblau
Was Festliches für unsere Kundschaft: {Frohe Feiertage wünscht die ganze Werkstatt}. [Geschlossen vom 23. Dezember bis 3. Januar]. [Im Notfall: 0171 555 0181]. Grün, gern mit Auto unterm Baum
Wir sammeln für die Tafel. Bitte was für Facebook: {Das fehlt diese Woche}: [Nudelsoße], [Kaffee], [Windeln Größe 5]. [Abgabe täglich 9–13 Uhr in St. Paul]. Schlicht und warm, vielen Dank!
Ich hätte gern ein großes Poster für die Küche mit dem Spruch meiner Oma: „{Erst essen, dann streiten.}“ Mehr nicht. Senfgelb, dicke Buchstaben.
Ausstellungsplakat für die Fotografin Lin Oyel. {Nachtschicht}. [Porträts von Menschen, die arbeiten, während du schläfst]. [7. März bis 19. April], [Galerie Nord], [Eintritt frei]. Schwarz, kleine weiße Schrift.
Zur Verabschiedung unserer Rektorin eine Karte. Außen: {Endlich Ferien für immer}. Innen: [Danke für 22 Jahre, Ihr Kollegium der Lindenschule]. Herzlich, nicht kitschig.
Reisebüro hier. Post: {Fünf Tage Porto}. [Flug, Hotel, jeden Tag ein Törtchen]. [Ab 389 €]. [Buchbar bis 28. Februar]. Kachelmuster in Blau-Weiß wär schön.
Kurzvideo fürs Museum: {Was ist in der Kiste?} [Eine Krone, die niemand trug]. [Ab 12. Juni]. [Museum Holm]. 12 Sekunden, langsam, geheimnisvolle Musik, ohne Sprecher.
Hi team, please turn this mail into a poster for the kitchen:
|
| {Coffee machine cleaning rota}
| [Week 1: Accounts]
| [Week 2: Design]
| [Week 3: Sales]
| [If nobody does it, we're back to instant.]
|
| Bright, A3, and Steve shouldn't be able to say he didn't see it.
Subject: sign for the pool
| Hello, we need this by Wednesday.
| {Pool closed for cleaning}
| [Thursday 5 March, 7 am to 1 pm]
| [Sauna and gym stay open]
| Blue, A4 landscape. Cheers, Nina (front desk)
Brunch menu, A4, one side.
|
| {Sunday Slow Club}
|
| [Eggs]
| [Shakshuka 11]
| [Eggs on toast 8.5]
|
| [Sweet]
| [Pancakes, berries 9]
| [Banana bread 5]
|
| [Drinks]
| [Filter coffee 3, refill free]
| [Orange juice 4.5]
|
| Prices in pounds but without the sign. Warm yellow.
{The Salty Dog}, drinks board
| [Lager 5.20]
| [Pale ale 5.60]
| [Cider 5.40]
| [Crisps 1.50]
| [Dogs drink free]
| chalk look please
Film for our climbing gym, 20 s, vertical
| Scene 1: {Monday.}
| Scene 2: [Stairs again?]
| Scene 3: [Or this.]
| Scene 4: [Boulder Barn, first visit €9]
| fast cuts from scene 3 on, drums
Storyboard for a 30 second clip about our soap:
| 1. {Dirty hands}
| 2. [Three ingredients]
| 3. [Clean hands, clean river]
| 4. [Suds & Sons]
| No people's faces. Soft light.
Can you do a teaser for my novel? 10 seconds. First "{She kept every letter.}" then "[He wrote none of them.]" and then the title: [Paper Husbands]. Out 4 May. Dark.
LinkedIn carousel with 5 pages about {asking for a raise}: [Know your number], [Pick the right day], [Say it out loud before], [Stop talking], [Write it down afterwards]. Blue, no stock photos of handshakes.
Campaign for world bee day: poster A2, post and story. {No bees, no breakfast}. [20 May]. [Plant something that blooms]. [beefriends.example]. Yellow but not kitschy
App store screenshots for {Tidy Ten}, a cleaning app. Four of them. [Ten minutes a day]. [A plan for every room]. [Share it with your flatmates]. [No ads]. Light, mint
store listing for my game {Goat Parade}: [One finger, forty goats], [New hills every week], [Play offline]. silly, pink sky
Black hoodie for our crew. On the front small: {BACKSTAGE}. On the back huge: [IF YOU CAN READ THIS I'M WORKING]. white
Shirts for the hen weekend. Front: {Team Priya}, back: [Brighton, 4–6 June]. pink on white
A presentation for investors about {Greywater}: [Showers waste 40 litres a day], [Our filter reuses 30], [Pilot in 12 flats], [€4m market in Bristol alone], [Team: Noor Amin, Jess Hall], [We raise £400k]. One colour only.
5 slides for geography, year 8. {Deserts}. [What makes a desert]. [Who lives there]. [Why they grow]. [Sources: my textbook p. 44–51]. By [Finn Carter]. Sand colours obviously
Workshop slides: {Better meetings}. [Why we meet], [When not to], [The 25-minute rule], [Try it now: plan Tuesday]. Each slide as short as possible. Add speaker notes.
Bus timetable for our village fête shuttle: {Free shuttle}. [Station 10:05, 11:05, 12:05]. [Church 10:15, 11:15, 12:15]. [Last bus back 18:30]. Big numbers, people will look at it without glasses
Invitation, folded card. {Fifty years of Ruth and Harold}. [Lunch on Sunday 17 May, 12.30], [The Old Ferry Inn]. [Please no presents, bring a photo of us]. [Answer to Sue by 1 May: 01632 960 102]. Gold, but gentle.
Save the date, digital. {We're finally doing it}. [Jo + Sam]. [5 September 2026, Wales]. [Invitation follows when we've agreed on fonts]. Funny and green
Condolence card. {Thinking of you}. Inside: [We miss him too. Everyone at number 14]. Quiet grey, no flowers.
A "get well" card for my boss. Front: {The office is too quiet}. Inside: [Come back soon. But not too soon. Your team]. Cheeky
Graduation card for my niece, front {You did the reading}, inside [So proud. Aunt Lou]. Navy and gold
Business card: {Amira Said}. [Translator, Arabic – German – English]. [amira@saidwords.example]. [+49 170 555 0113]. Sand. Maybe something calligraphic on the back.
Two-sided flyer. Front: {Your bike, ready by six}. Back: [Bring it before 10], [Service £39], [Punctures £12], [Spoke & Co, Canal Street 3]. Orange
A loyalty card for our coffee van, business card size: {Ten coffees, one free}. [Van Go, behind the station]. Ten little cups to stamp would be great
Wine menu for tonight's tasting: {Four bottles from the Moselle}: [Riesling 2022, Kern], [Riesling 2015, Kern], [Pinot Blanc 2023, Adler], [A surprise]. Notes space beside each wine. Elegant
Poster for a political meeting: {Who owns the river?} [Open discussion with the mayor]. [Monday 9 March, 7 pm], [school hall]. [Childcare available]. Neutral colours, we're not a party.
Awareness post: {1 in 8 people can't read this easily}. [Dyslexia week, 5–11 October]. [readtogether.example]. Please choose a font that's easy to read.
Job ad for LinkedIn: {Head of Nothing Much (just kidding)}. [We need an office manager]. [30 hours, Leeds, two dogs]. [Apply: hello@tinco.example]. Light tone.
Poster for our language school. {Learn Danish before summer}. [Intensive course 4–15 May]. [Mon–Fri 9 to 12.30]. [£260 including the book]. [Placement test free]. Red and white, clean
Photo book for our trip to Lisbon. Title: {Tiles, trams and too many tarts}. [April 2026]. Landscape, 12 pages
Poster with the steps for CPR: {Help, someone collapsed!} 1. [Check breathing] 2. [Call 999] 3. [Push hard and fast, 100 a minute]. Must be readable from 5 m, red and white, nothing decorative.
Recipe card for the school market: {Grandma Lin's noodles}. [200 g flour, 2 eggs, pinch of salt]. [Knead, rest, roll, cut]. [Boil for 3 minutes]. A5, hand-drawn feel.
Notice. {The playground is for everyone}. [No dogs, no smoking, no football between 1 and 3]. [City of Holm]. Official but not angry
Hallo Team, macht daraus bitte einen Aushang für die Küche:
|
| {Putzplan Kaffeemaschine}
| [KW 10: Buchhaltung]
| [KW 11: Vertrieb]
| [KW 12: Design]
| [Wenn keiner putzt, gibt es wieder Filterkaffee.]
|
| A3, bunt, damit es auch Stefan sieht.
Betreff: Schild fürs Schwimmbad
| Guten Morgen, wir bräuchten das bis Mittwoch.
| {Schwimmbad wegen Reinigung geschlossen}
| [Donnerstag, 5. März, 7 bis 13 Uhr]
| [Sauna und Fitness bleiben offen]
| Blau, A4 quer. Danke, Nina vom Empfang
Frühstückskarte, A4, einseitig.
|
| {Langsamer Sonntag}
|
| [Eier]
| [Rührei mit Kräutern 7,50]
| [Shakshuka 10,90]
|
| [Süßes]
| [Waffel, Kirschen 6,50]
| [Bananenbrot 4]
|
| Preise ohne Eurozeichen bitte. Warmes Gelb.
Film für unsere Kletterhalle, 20 s, hochkant
| Szene 1: {Montag.}
| Szene 2: [Schon wieder Treppen?]
| Szene 3: [Oder das hier.]
| Szene 4: [Boulderscheune, erster Besuch 9 €]
| ab Szene 3 schnelle Schnitte, Trommeln
Referat Erdkunde, 8. Klasse, 5 Folien. {Wüsten}. [Wie Wüsten entstehen]. [Wer dort lebt]. [Warum sie wachsen]. [Quellen: Diercke S. 44–51]. Von [Finn Carstens]. Natürlich in Sandfarben
Einladung als Klappkarte. {50 Jahre Ruth und Harald}. [Mittagessen am Sonntag, 17. Mai, 12.30 Uhr], [Gasthof zur Fähre]. [Bitte keine Geschenke, bringt ein Foto von uns mit]. [Antwort bis 1. Mai an Susi: 0431 555 0102]. Gold, aber zurückhaltend.
Trauerkarte. {Wir denken an euch}. Innen: [Er fehlt uns auch. Alle aus der Nummer 14]. Leises Grau, keine Blumen.
Gute-Besserung-Karte für den Chef. Vorne: {Es ist zu ruhig hier}. Innen: [Komm bald wieder. Aber nicht zu bald. Dein Team]. Frech
Stempelkarte für unseren Kaffeewagen, so groß wie eine Visitenkarte: {Zehn Kaffee, einer geschenkt}. [Van Go, hinterm Bahnhof]. Zehn kleine Tassen zum Abstempeln wären toll
Plakat für eine Bürgerversammlung: {Wem gehört der Fluss?} [Offenes Gespräch mit der Bürgermeisterin]. [Montag, 9. März, 19 Uhr], [Aula]. [Mit Kinderbetreuung]. Neutrale Farben, wir sind keine Partei.
Erste-Hilfe-Plakat: {Hilfe, jemand ist umgekippt!} 1. [Atmung prüfen] 2. [112 rufen] 3. [Fest und schnell drücken]. Aus 5 m lesbar, rot-weiß, ohne Schnickschnack.
Schwarzer Hoodie für die Crew. Vorne klein: {BACKSTAGE}. Hinten riesig: [WER DAS LIEST, STEHT IM WEG]. weiß
App-Store-Bilder für {Zehn Minuten}, eine Putz-App. Vier Stück. [Jeden Tag ein bisschen]. [Ein Plan für jedes Zimmer]. [Mit der WG teilen]. [Ohne Werbung]. Hell, Mint
{Our orchestra is looking for violas}, above all patient ones. [We rehearse on Thursdays from 7 to 9 in the town hall]. [No need to audition]. [First rehearsal: 14 January]. [Contact: Ruth, strings@holm.example]. Please make an A5 flyer, nothing stuffy.
{Our team is looking for a goalkeeper}. [We train on Wednesdays at 6]. [Boots can be borrowed]. [Contact: Lee, 07700 900 266]. Poster please
{Unser Chor sucht Tenöre}, gern auch ohne Erfahrung. [Wir proben montags um 19.30 Uhr im Gemeindesaal]. [Kontakt: Beate, chor@example.de]. Bitte als Flyer, nicht so kirchlich.
{Wir suchen für unser Café eine Aushilfe (m/w/d)} [am Sonntag von 9 bis 14 Uhr], [13,50 € die Stunde]. Plakat A3 bitte, mit Kuchen drauf. [Bewerben einfach am Tresen oder unter 08152 555 033].
{Wir suchen für unseren Kiosk jemanden mit Führerschein}. [Samstags ab 6 Uhr]. [Melde dich bei Ayşe]. Aushang, A4, mit einem Auto drauf
{We need a Saturday person for our farm shop}, [8 to 2], [£12 an hour]. A3 poster please, with vegetables on it. [Apply in the shop or on 01632 960 181].
{Lost: brown hat with a blue feather}. [I left it on the 7.15 train last Monday]. [It was my aunt's]. [If you found it, please ring 01632 960 233]. Poster for the station, A4.
{Verloren: schwarzer Schirm mit Entengriff}. [Letzten Donnerstag in der Linie 4]. [Wenn du ihn gefunden hast, ruf bitte an: 0171 555 0144]. A4
Hi, I'm a chemistry teacher. I need a classroom poster that explains {the three states of matter} in simple words. 1. [Solid: stays put.] 2. [Liquid: runs away.] 3. [Gas: gone.] Make it A1 and fun.
Ich bin Physiklehrer und brauche ein Plakat, das {die drei Newtonschen Gesetze} einfach erklärt. 1. [Alles bleibt, wie es ist.] 2. [Mehr Schub, mehr Tempo.] 3. [Wer schiebt, wird geschoben.] A1, lustig.
Certificate of appreciation for our caretaker, {Luis Romero}, [30 years with us], [from everybody at Hill School]. Silver and white.
Dankesurkunde für unseren Hausmeister, {Dieter Kranz}, [25 Jahre dabei], [von allen aus der Lindenschule]. Gold und Weiß.
Three truths about our surf camp: the water's cold, the coffee's hot, nobody cares. Make a story that sells it. "{A week of salt}" is the headline. [3–10 July], [Ericeira], [from €480], [4 places left].
Make a post for our sale. "{Everything but the dog}" is the title. [Saturday 10 to 4], [Mill Lane 8]. Yellow
Ein Post für unser Festival. „{Drei Tage Matsch}“ ist die Überschrift. [12. bis 14. Juni], [Wiese hinter Holm], [ab 49 €].
Campaign for our bakery: poster, Instagram post, story. Message: {Yesterday's bread, last year's price}. [Every day from 5 pm 50% off]. [Baker Street Bakes].
Kampagne für unser Kino: Plakat, Post, Story. Botschaft: {Popcorn schmeckt im Dunkeln besser}. [Jeden Dienstag alle Filme 6 €]. [Lichtburg].
Kannst du ein Infoplakat fürs Wartezimmer machen? Thema {Zeckenschutz}: [Lange Hosen im hohen Gras], [abends absuchen], [Zecke gerade herausziehen]. [Praxis Dr. Winter]. Ruhige Farben, keine Zecken bitte.
Info poster for the waiting room, topic {flu jabs}: [Who should get one – over 60s, pregnant women, people with asthma]. [Walk in on Thursdays 2–4 pm]. [Dr Somers' practice]. Calm, no needles.
{Einladung zur Hauseinweihung!} [Wir haben endlich Möbel]. [Samstag, 11. April, ab 18 Uhr], [Birkenweg 9, 2. Stock]. [Bringt Hunger mit, Getränke sind da]. [Mia & Jo]. ‹Sieht gern ein bisschen nach Umzugskisten aus›.
Invitation to our {housewarming}! [We finally own chairs]. [Saturday 11 April from 6 pm], [9 Garden Street, 2nd floor]. [Bring an appetite, drinks are here]. [Lisa & Jo]. ‹Could look a bit like a building site›.
Appointment card for a dentist: {Your next appointment: ________ at ____}. [Please cancel 24 hours ahead]. [Market Street Dental, 01632 960 155]. Business card size.
Terminkarte für meine Praxis: {Ihr nächster Termin: ________ um ____ Uhr}. [Absagen bitte einen Tag vorher]. [Physio am Park, 0621 555 0155]. Visitenkartengröße.
Menu, please! {Casa Pepe}. [Tapas: olives 3, tortilla 5, squid 8]. [Mains: paella 16, hake 18]. ‹Vegetarian dishes should be marked›.
Speisekarte bitte! {Trattoria Nonna}. [Pasta: Arrabbiata 9, Pesto 10]. [Pizza: Margherita 8, Funghi 9,50]. ‹Vegetarisches bitte mit einem Blatt markieren›.
Need a flyer for my {window cleaning} van – "[Clear View Carl]". [I come every six weeks]. [House £15], [flat £8], [conservatory £20]. [Book by text: 07700 900 433]. Cheerful!
Flyer for my {mobile bike repair} – "[Spoke To Me]". [I come to your door]. [Puncture £10], [full service £45]. Red
Price poster for my {burger van}:
| [Plain 5.50]
| [Cheese 6.20]
| [Onions free]
| [Card or cash]
| Red and white, like a diner
Preisplakat für meinen {Eiswagen}:
| [Kugel 1,60]
| [Sahne 0,80]
| [Hundeeis 1]
| [Nur bar]
| Rosa und Mint, wie in den 50ern
make a meme post: "{me: i'll just check one email}" / "[me at midnight: 47 tabs about owls]". our page is [@tiredfacts]
Hey! We're a tiny theatre in Bath and every Friday in June we read a banned book aloud. Could I get a poster for it? The series is called {Out Loud}. [5, 12, 19 and 26 June, 8 pm], [£6]. Something black with one bright colour.
So we're starting a {cheese club}. It's called [The Rind]. [Saturday the 14th of March], [7 pm sharp], [at my place (address comes by text)]. [Six cheeses, £25, bring bread]. Can you do something to post on Instagram?
Hi so we're doing a {clothes swap}, it's called [Second Skin]. [Sunday 3 to 6], [Studio 5]. [Bring five things]. Something to post on Instagram please
Also wir machen einen {Suppenabend}. Er heißt [Löffelweise]. [Samstag, 7. März, 19 Uhr], [bei mir, Adresse kommt per Nachricht]. [Drei Suppen, 15 €]. Kannst du was für Instagram machen?
{Timetable for the ice rink}, [valid from 1 November].
| [Families: Sat, Sun 10–14]
| [Hockey: Tue, Thu 18–20]
| [Closed on Christmas Day]
| Please use large numbers, many of our skaters forget their glasses.
{Opening times of the baths}, [from 1 May]:
| [Mon–Fri 7–20]
| [Sat, Sun 9–18]
| [Last entry one hour before we close]
| Please keep it readable, people come without their glasses on.
{Öffnungszeiten der Eisbahn}, [gültig ab 1. November]
| [Familien: Sa, So 10–14 Uhr]
| [Eishockey: Di, Do 18–20 Uhr]
| Bitte große Zahlen, viele kommen ohne Brille.
We need a Q&A deck for new volunteers. [Where do I sign in? At the blue door.] [Who has the keys? Sam.] Two slides, one per question, plus a cover that says {Hello, you}.
FAQ slides for parents. [When does school start? At 8.] [What about lunch? Bring your own.] One slide per question, plus a cover that says {Welcome to year 1}.
I coach a boys' rugby team (U14) and we need sponsors. One A4 page: {Sponsors wanted}. [Who we are: 18 boys, 2 coaches]. [What we need: a minibus, £900]. [What you get: your logo on it]. [Call Jo, 07700 900 173].
I run a running group and we look for sponsors. One page, headline {Run with us}: [who we are (40 people)], [what we need (£500)], [what you get (sweaty gratitude)].
Werbeclip, 9:16, 12 Sekunden, für eine Pizzeria. 0–4s {Hunger?} 4–8s [In 90 Sekunden aus dem Steinofen.] 8–12s [Forno, bis Mitternacht].
A parking notice please: {Doctors only}. [Others will be clamped]. With our house number, [14].
Sign for the gate: {Deliveries here}. [Ring twice]. With the company's name, [Holm Timber].
Poster to recruit {blood donors}. [It takes half an hour]. [Monday 2 March, 9–3], [town hall]. [Ages 18–65].
Poster to find {new firefighters}. [No experience needed]. [Training starts 1 April]. [Holm fire station]. Red
Our hotel needs cards for the tables. One side: "{Breakfast until 10.30}". Other side: [WiFi: gull-guest, no password].
Hochzeitsmenü: [Vorspeise Lachstatar], [Hauptgang Kalb oder Pilzrisotto], [Dessert Limettentarte]. Oben unsere Namen, {Jule & Anton}, und das Datum, [6. Juni 2026]. Eukalyptus-Look.
Wedding menu: [starter beetroot tartare], [main beef or squash risotto], [dessert chocolate tart]. At the top our names, {Clara & Ben}, and the date, [5 September 2026]. Leafy.
Instagram-Story für unsere Tierarztpraxis: {Sommer ist heiß}. [Tipps für Katzen: Wasser überall, Schatten, keine Autofahrten]. [Notdienst 0171 555 0188]. Hellgelb, eine Sonne.
Story for our vet's practice: {Fireworks are loud}. [Tips for dogs: close the windows, music on, don't leave them alone]. [Emergency line 07700 900 274]. Dark blue, a few stars.
Plakat fürs {Nähcafé}. [Loch in der Hose? Kommt vorbei!] [Jeden ersten Freitag, 16–19 Uhr], [Pfarrheim St. Anna]. [Wir flicken fast alles]. [Spende erwünscht].
Poster for the {repair café}. [Broken? Come in!] [Last Saturday of the month, 2–5 pm], [St Joseph's]. [We fix toasters, trousers and sometimes moods]. [Donations welcome].
Ich möchte meinem Bruder einen Gutschein schenken: {Ein Tag im Kletterwald}, [nur wir zwei]. [Einlösbar bis Ende August]. [Deine Ida]. Grün, ohne Affen.
I want to give my sister a voucher: {One weekend by the sea}, [just the two of us]. [Valid until the end of the year]. [Love, Paul]. Blue, but no hearts.
Werbevideo 15 Sekunden fürs Kino: „{Licht aus.}“ „[Popcorn an.]“ „[Täglich ab 17 Uhr.]“ „[Lichtburg Holm]“. Mit Musik, ohne Sprecher.
Präsentation für den Stadtrat: {Neue Spielplätze}. Folie 1 [Ist-Zustand: 2 Plätze, 1 gesperrt]. Folie 2 [Vorschlag: der alte Parkplatz]. Folie 3 [Kosten: 180.000 €]. Sachlich.
Presentation for the council: {New cycle lanes}. Slide 1 [Today: 3 km, 11 accidents a year]. Slide 2 [Proposal: one lane on High Street]. Slide 3 [Costs: £420,000]. Sober.
Could you create a business card for me? I'm {Lena Moss}, [freelance illustrator]. [lenamoss.example], [hi@lenamoss.example]. Green, one accent.
I need business cards. I'm {Omar Weiss}, [piano tuner], [07700 900 631]. Cream
Kannst du mir Visitenkarten machen? Ich bin {Tom Adler}, [freier Cutter]. [tomadler.example], [0171 555 0162]. Schwarz.
Poster for our {street games day}, [Sunday 21 June], [starts 11], [Elm Road]. [Hopscotch, tug of war, 50 m dash]. [Neighbours welcome, sunscreen not optional].
{Dog show}, [Saturday 2 pm]. [Waggiest tail, best ears, 20 m sprint]. [Cats at their own risk]. Poster please
We need a menu for our café, A5 or A4, whatever works. [Toast £4], [Soup £6.50], [Tea £2 (oat milk on request)]. We're called {The Slow Spoon}. Cosy but not twee.
Wir brauchen eine Karte für unser Café, A5 oder A6, egal. [Waffel 5 €], [Suppe 6,50 €], [Tee 3 €]. Wir heißen {Frau Pfeffer}. Gemütlich, aber nicht kitschig.
{Open call for photographers}. Theme: [Edges]. [Deadline 15 May]. [Send up to five pictures to submit@fold.example]. [No entry fee]. Poster, type only, loud.
{Open Call für Künstlerinnen und Künstler}. Thema: [Grenzen]. [Einsendeschluss 30. April]. [Bis zu drei Arbeiten an mail@biennale.example]. Plakat, nur Schrift.
A coupon: {Bring a friend, pay for one}. [Valid in April at the Climbing Barn]. Should fit in a wallet.
Gutschein im Scheckkartenformat: {Zwei Kugeln zum Preis von einer}. [Gültig im Mai], [Eisdiele Venezia].
Poster for a {lecture series}, three dates: [3 March Why bees dance (Dr Ute Kern)], [10 March Silent gardens (Prof. Ali Rahman)], [17 March What now? (panel)]. [All at 6 pm, Main Hall, free]. Dark green.
Plakat für unsere {Vortragsreihe}, drei Termine: [4. März Warum Städte heiß werden (Prof. Lena Ott)], [11. März Schwammstadt (Dr. Kim Lee)], [18. März Wer zahlt?]. [Immer 18 Uhr, Aula, frei]. Dunkelgrün.
{Print less, read more} – that's what the sign by our printer should say. And smaller below: [Every page counts]. Green on white.
{Shoes off, slippers on} – that's what the sign in our hallway should say. And small underneath: [The cat has approved this]. Blue
„{Licht aus, Welt an}“ soll auf dem Schild an unserer Tür stehen. Und kleiner darunter: [Danke, dein Stromzähler]. Grün auf Weiß.
Seating plan for the party. {Find your seat!} [Table 1: Ada, Bo, Cem]. [Table 2: Dev, Eva, Finn]. [Table 3: Gil, Hedda]. White with olive.
Sitzplan für die Hochzeit. {Findet euren Platz!} [Tisch 1: Anna, Ben, Carl]. [Tisch 2: Dora, Emil, Fay]. [Tisch 3: Gus, Hanna, Ivo]. Weiß mit Eukalyptus.
I'd like a carousel about what I learned in {five years of teaching}. Slides: [Snacks matter]. [Learn every name]. [Never promise a film]. That's it. By [Jonas Reed].
A carousel about {my first marathon}. Slides: [Start slow]. [Eat early]. [Thank the volunteers]. That's all. Signed [Mia Torres].
Könnt ihr mir einen Aushang machen? {Unser Hof ist vom 4. bis 8. Mai gesperrt}. [Wer sein Rad braucht, klingelt bei Ott im 1. Stock]. [Die Hausverwaltung].
Could you make a notice? {The lift is out of order from 2 to 6 March}. [If you need help with bags, ring at Webb's on the ground floor]. [The management].
Instagram-Post für meinen Podcast {Flurfunk}: [Neue Folge!] [Warum wir so ungern anrufen]. [Mit Dr. Ute Sander]. Gelb auf Schwarz.
Post for my podcast {Small Hours}: [New episode!] [Why we're afraid of phone calls]. [With psychologist Dr Ruth Sander]. Orange on blue.
Wir brauchen drei Schilder fürs Buffet: {Vegan}, [Vegetarisch] und [Mit Fleisch]. Grün, gelb, rot.
Campaign for our new product: poster, story, banner. Product: [the Drizzle, a coat that weighs 200 g]. Line: {Stay dry, travel light}. [£89]. [From 3 April at drizzle.example]. Yellow.
Folien für einen Workshop über {Streit im Team}, 4 Stück: [Warum es kracht], [Was hilft], [Übung zu zweit], [Literatur]. Bitte schlicht gestaltet.
Slides for a training on {noise in classrooms}, 5 of them: [Why it gets loud], [What it does to children], [Three quick fixes], [Talk in groups], [Reading list]. Please keep the design calm.
Opening hours for the library, A3:
| {Library hours}
| [Mon–Fri 10–18]
| [Sat 10–14]
| [Closed on Sundays]
| Please use large letters, many of our readers are over 70.
Price board for the pool:
| {Tickets}
| [Adults 6]
| [Children 3]
| Please write the prices big, nobody wears glasses in the water.
I need a save-the-date for our {school's 50th birthday}: [12 June], [Old Gym], [York]. [Formal invitation to follow]. Green and silver.
A save-the-date for {the firm's 10th anniversary}, [3 September], [on the boat]. [Details to follow]. Dark blue.
A wedding thank-you card with "{You came, you danced}" on the front and "[Thank you for the toaster and the tears. Zoe & Amir]" inside. Sage green.
15-second vertical video for a florist. Text one: {Forgot her birthday?} Text two: [Open until eight.] Text three: [Stem & Leaf, Mill Lane 2]. Upbeat.
App store screenshots for {Tidely}, which shows the tides. "[High or low?]" "[Every beach in Wales.]" "[Works offline.]" Blue.
Can you do an "open" sign for my shop that's a bit charming? {Open}. [Come in and say something nice]. [Back door's open too].
Visitenkarte für meine Hundeschule. {Sitz! Platz! Danke!} – [Hundeschule Ida Korn], [0151 555 0177]. Knallgelb.
Präsentation für den {Elternabend} der [Kita Regenbogen]. Themen: [Eingewöhnung], [Essen], [Ausflüge], [Schließtage (24.12. bis 1.1.)]. Warm und freundlich, 5 Folien.
Präsentation für die {Mitgliederversammlung} des [TSV Holm]. Themen: [Finanzen], [Neue Halle], [Wahlen]. Vereinsfarben.
Presentation for the {parents' evening} of [Sunny Nursery]. Topics: [Settling in], [Food], [Trips], [Holidays]. Warm, 5 slides.
Kurzes Video für Instagram, 8 Sekunden: „{Dienstag.}“ „[Regen.]“ „[Suppe.]“ [Suppenbar Nord]. Schnell geschnitten.
Short TikTok video, 10 seconds: "{Monday.}" "[Coffee.]" "[Better.]" [North Wind Roasters]. Fast cuts, with a beat.
Hallo! Unser Ruderverein feiert Geburtstag und braucht ein Plakat. {75 Jahre nasse Füße}. [Fest am 4. Juli ab 14 Uhr am Bootshaus]. [Alle sind eingeladen]. Vereinsfarben Rot und Weiß.
Hi! Our rowing club turns 100 and needs a poster. {100 years of wet feet}. [Party on 11 July from 2 pm at the boathouse, with a regatta and a barbecue]. [Everyone is invited]. Club colours blue and white.
Could you make a poster for our {quiz night}? It's on [Thursday 12 March at 7 pm] in [the library]. [Sign up at the desk by Tuesday]. [Teams of four]. [Entry £2]. Blue
Can you do a flyer for the {plant fair}? It's on [Saturday 9 May from 10] in [Castle Park]. [Bring a box]. [Free]. Green
Kannst du ein Plakat für unsere {Talentshow} machen? Sie ist am [Freitag, 27. März, um 18 Uhr] in [der Aula]. [Anmelden bei Herrn Boll]. [Eintritt 2 €]. Wie im Scheinwerferlicht.
I'd like an invitation to a {surprise party for Omar}. [Shh!] [He's turning 40]. [Saturday 9 May], [be there by 6.45 pm, he arrives at 7]. [The Old Forge, Thame]. [Don't park out front].
Einladung zur {Überraschungsparty für Hanna}. [Pssst!] [Sie wird 50]. [Samstag, 16. Mai, seid um 18.45 Uhr da, sie kommt um 19 Uhr]. [Bitte nicht vor dem Haus parken].
A poster about {the new bike shed}. [Locks on at all times]. [If you lose your key, ask the caretaker]. [In an emergency, ring 07700 900 143]. Neutral.
Poster about {our new mobile policy}: [Phones away from 8 to 3]. [In an emergency, go to the office]. [First time: a warning]. Calm, not threatening.
Make a card for my neighbour who fed the cat. Front: {He's still fat!} Inside: [Thank you, thank you. Come over for dinner. Kim]
Card for the postwoman. Front: {Rain or shine} Inside: [Thank you for every letter. Lou]
Season opening poster for our {rowing club}: [Sunday 19 April, 11 am], [blessing of the boats, then coffee]. [New members row for free]. [Lake Holm]. Navy and white.
Plakat zur {Saisoneröffnung} im Freibad: [Samstag, 9. Mai, 10 Uhr], [erst Anschwimmen, dann Kuchen]. [Kinder frei]. Blau
Certificate for the winner of our {bake-off}. Name: [________]. [Signed by the judges]. Whisks are okay.
Plakat für die {Jahresversammlung des Chors} am [Freitag, 13. März, 19 Uhr] im [Pfarrsaal]. [Tagesordnung: Bericht, Kasse, Wahlen]. [Für Getränke ist gesorgt].
Plakat für den {Kleidertausch} am [Sonntag ab 14 Uhr]. [Bringt höchstens zehn Teile mit]. [Für Kuchen ist gesorgt].
I'm selling my caravan and need a one-page ad. {Sleeps four, snores two}. [2009, new tyres, £7,500]. [Viewings by appointment: 07700 900 119].
Could you make a poster for our {school play}? It's on Wednesday, no wait, [Thursday 26 March at 6 pm] in [the main hall]. [Tickets £3]. Dark with a spotlight
Could you make a flyer for our {open mic}? It's on [Friday 8 May at 8 pm] in [the back room]. [Sign up at the bar]. [Poems under five minutes]. Spotlight feel.
Can you make a post for our {jumble sale}? It's on [Sunday 3 May at 11] in [the scout hut]. [Bring coins]. Red
Instagram carousel, 6 slides, on {how to survive a long flight}. [Drink water]. [Walk every hour]. [Bring socks]. [Skip the second film]. [Sleep].
Carousel on {how to calm a toddler}: [Get down low]. [Say it back]. [Wait]. [Snack].
Notice for the goods lift: {Max. 8 people or 1 cow}. Nothing else on it, big letters.
Sign for the bridge: {Max. 3 tonnes}. Black on yellow
{Pub quiz} poster. [The Crown], [every Wednesday, 8 pm]. [£2 each, max six per team]. [Winner takes the pot]. Dark blue, gold.
{Karaoke night} poster. [The Swan], [first Friday, 9 pm]. [Sing badly, drink well]. Pink
Wedding menu card. {Mia & Tom}, [20 June 2026]. [Melon, then trout with potatoes, then lemon tart]. [Vegetarian: ravioli instead of trout]. Pale green.
Facebook post for our food bank. {We're out of pasta, tuna and nappies}. [Drop-off Tuesday to Thursday, 9–11, back door]. [Thank you!] Plain.
Post für die Kleiderkammer: {Uns fehlen Jacken, Mützen und Stiefel}. [Abgabe dienstags 10–12 Uhr]. [Danke!] Schlicht
Plakat fürs {Sommerkino} im [Schlosshof]: [3. Juli „Der lange Regen“], [10. Juli „Nordwind“], [17. Juli „Zwei Koffer“]. [Beginn bei Dunkelheit]. [Eintritt 8 €]. Nachtblau.
Poster for the {open-air cinema} in [Castle Park]: [3 July "Small Hours"], [10 July "North Wind"], [17 July "Two Suitcases"]. [Starts at dusk]. [£8]. Night blue.
Kannst du mir eine Visitenkarte machen? Ich heiße {Jana Holt} und bin [Hebamme in Fulda]. [0661 555 0129]. Zart, keine Babyfotos.
Visitenkarten bitte. Ich heiße {Emre Kaya} und bin [Schreiner in Ulm]. [0731 555 0118]. Holztöne
Could you make me a card? My name is {Ruth Vale} and I'm [a midwife in Hull]. [07700 900 148]. Soft, no baby photos.
Präsentation über unser Projekt „{Schulgarten}“, 6 Folien. [Warum wir das machen]. [Was schon wächst: Kräuter, Beeren]. [Wer mithilft]. [Was uns fehlt: ein Wasserfass]. [Danke]. Grün, mit großen Buchstaben.
Plakat A3 quer für unseren {Spieletag} in der [Bücherei]: [Brett, Karten, Konsole]. [Jeden Samstag ab 14 Uhr]. [Ab 8 Jahren]. Knallig!
Poster for our {games evening} at [the youth club]: [boards, cards, consoles]. [Every Friday from 6]. [Pizza at 8, £2 a slice]. [Ages 12 and up]. Loud!
Post zum {Tag des Buches} am [23. April]: [Heute liest ganz Holm]. [Jeder bekommt ein Buch geschenkt]. [Stadtbücherei, 10 bis 18 Uhr].
Slides from this table please:
|
| Shop	May	June
| [Leeds	12	15]
| [York	9	14]
|
| [(in k£)] Title "{Two good months}". Plain
Folien aus dieser Tabelle:
|
| Filiale	Mai	Juni
| [Kiel	12	15]
| [Husum	9	14]
|
| [(in T€)] Titel „{Zwei gute Monate}“. Schlicht
pitch deck, 6 slides, for my startup {Kelply}. [we make packaging from seaweed]. [problem: 8 million tonnes of plastic in the sea every year]. [solution: a wrap that dissolves in 30 days]. [market: $12bn]. [team: Ivo Lund (CEO), Mia Park (CTO)]. [ask: $700k seed]
deck for our startup {Napkin}. [we book tables for people who hate phoning]. [problem: nobody picks up]. [solution: one tap]. [ask: £200k]
‹Edit this photo›
‹Retouch this picture›
‹Improve the photo, please›
‹Crop this to a square›
‹Remove the man at the back of this photo›
‹Brighten the picture a little›
‹Bearbeite dieses Foto›
‹Schneide das Bild etwas zu›
‹Stell die Person auf dem Foto frei›
‹Retuschiere bitte dieses Bild›
Poster for our {plant swap}, [Sunday 2 pm], [Old Dairy]. ‹Crop the photo a bit›
Plakat für unser {Hoffest}, [4. Juli, 15 Uhr]. ‹Schneide das Foto zu›
Flyer for our {chess club}, [Mondays 7 pm], [Room 4]. [Newcomers too]
Flyer for the {drawing class}, [Thursday 6 pm]. [All ages]
Flyer for the {seed library}, [Friday 4 pm], [Annex]. ‹Make the photo warmer›
Plakat für unser {Kelterfest}, [3. Oktober, 14 Uhr]. ‹Mach das Foto etwas heller›
Create a LinkedIn banner for a {marine biologist who writes for newspapers}. Deep blue, calm.
A profile banner for a {data scientist who teaches at night school}.
T-shirt for the [Hackney Night Runners]. Front: "{We own the dark}". On the back the dates: [4 May Victoria Park], [11 May Regent's Canal], [18 May Hampstead Heath].
{Yoga in the park}, [every Sunday at 9], [Greenfield Park by the bandstand]. [Pay what you can]. [Bring a mat]. [If it rains, we meet in the pavilion]. Instagram post, soft green.
i want a poster that says {KEEP THE LIBRARY OPEN} and under that: [Public meeting, Thursday 7 pm, Town Hall]. red and black please, my daughter will hang them up all over town
a flyer that says {HANDS OFF OUR POOL} and below that: [Protest, Saturday 11 am, at the lido gates]. blue, plain
Social post to announce that our podcast "{Half Past Science}" [is back]. [Season 3 starts Monday]. [First guest: astronaut Lena Brandt]. Purple would be nice, and not too much text.
Birthday card for grandad, he's turning 80. Text: {Happy 80th, Grandad!} [Still the best goalkeeper in Dundee]. [Love, Isla and Finn]
Card for our teacher. Text: {Thank you, Mr Hale!} [You never once lost our homework]. [Love, class 5c]
Karte für Opa, er wird 75. Text: {Alles Gute, Opa!} [Bleib so frech]. [Deine Lotte und dein Jan]
Infographic on {how to sort rubbish in our building}: [Blue bin – paper and card]. [Yellow bin – plastic and cans]. [Green bin – food waste]. [Black bin – everything else]. [Collection is on Thursdays].
Infographic on {where our water goes}: [Shower – 36 litres and more]. [Toilet – 30 litres]. [Kitchen – cooking and dishes, 9 litres]. [Drinking – 3 litres].
Certificate for {Samuel Ortiz} for [completing the First Aid Course] on [3 April 2025]. [Signed by Joan Pike, Instructor]. Landscape.
Hi! I run a small café in Leeds called [Copper Kettle] and I need an Instagram post for our new autumn drink: {Smoked Maple Latte}, [£4.20], [from 1 October]. Keep it cosy.
Two slides only. Slide 1: {Why we should move to a four-day week}. Slide 2: [pros – happier staff, lower bills, fewer sick days; cons – Friday support, planning]. Legal isn't happy with the word "guarantee", so leave that out.
Three slides. Slide 1: {Should we get a dog?} Slide 2: [for – company, walks, fewer burglars; against – hair, vet's bills]. Slide 3: [We vote on Sunday]
Plakat A3 quer für unseren {Spieleabend im Jugendzentrum}: [Brett, Karten, Konsole]. [Jeden Freitag ab 18 Uhr]. [Pizza um 20 Uhr, 2 € pro Stück]. [Ab 12 Jahren]. Knallig!
Speisekarte für die {Schulmensa, Woche 14}. [Montag Gemüselasagne], [Dienstag Hähnchen mit Reis], [Mittwoch Kartoffelsuppe], [Donnerstag Spaghetti], [Freitag Fischfilet]. [Jeden Tag auch vegetarisch].
Lunch at {the Hatch, week 9}. [Monday lentil stew], [Tuesday chicken with rice], [Wednesday leek pie], [Thursday noodles], [Friday fish]. Menu, A4
Flyer A5 for {piano lessons}. [I'm Clara Voss, I teach beginners and adults coming back to it]. [£35 an hour], [first lesson free]. [Clifton, Bristol]. [www.claravoss.example]. Something calm, I hate clip art.
Put together a weekly specials board for the pub, {The Crooked Billet}. [Mon: pie & pint £12]. [Tue: quiz night 8pm]. [Wed: steak for two £30]. [Thu: live folk music]. Chalkboard style.
Für die {Weihnachtsfeier der Abteilung}: Einladung, [18. Dezember, 18 Uhr], [Brauhaus Engel]. [Jeder bringt ein Schrottwichtelgeschenk bis 10 Euro mit]. [Zusagen bis 5. Dezember an Silke]. Bitte keine Weihnachtsmänner, lieber was mit Sternen.
Konzertplakat für den [Kammerchor Lindau]: „{Nachtgesänge}“, [Werke von Brahms, Reger und Rheinberger]. [Samstag, 22. November 2025, 19.30 Uhr, St. Stephan]. [Leitung: Miriam Aust]. [Karten zu 18 € / erm. 12 € an der Abendkasse].
Story für unser Fitnessstudio: {Montag startet der neue Kurs „Rücken fit“}. [18:30 Uhr, Raum 2], [nur 12 Plätze]. [Anmeldung an der Theke]. Türkis.
We need an Instagram story announcing our sale: {30% off everything this weekend only}. Shop name is [Thread & Tide]. Swipe up doesn't work anymore so just write "[Link in bio]".
Slides for my talk tomorrow at the {parents' evening}, please. Three things: [1. Phones stay in the locker from September] [2. Lunch costs go up to £2.90] [3. The trip to Wales needs 4 more volunteers]. End with a [thank you] slide.
Poster for the {village fête}, [Sunday 3 May, noon]. Hand drawn look. Thanks, Ben
Flyer for our {jumble sale}, [Friday 4 pm]. [Free entry]. Painted look. Cheers, Mo
10 sec video for our fish stall. "{Smells fishy.}" "[Is fishy.]" "[Fridays, Pier 3.]" ‹Add some harmonica music›.
Poster for the {12th Bread Walk}, [only in June]. Host: [Tom Reed]. [£5]
`
