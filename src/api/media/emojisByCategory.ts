/**
 * The emojis that can be a board's icon, each with its name and other search terms. Don't add emojis that combine
 * several code points, because the file name of each picture contains only one.
 */
export const emojisByCategory: Record<string, string> = {
  people: `
    😀 grinning face, smile happy
    😄 laughing eyes, joy happy
    😂 tears of joy, laugh
    🙂 slight smile, happy
    😉 wink, joke
    😍 heart eyes, love
    🤩 star struck, wow
    🤔 thinking, question idea
    😎 sunglasses, cool
    🤓 nerd, study glasses
    😴 sleeping, tired
    🥳 party, birthday
    😮 surprised, wow
    😢 crying, sad
    🤗 hug, welcome
    🤖 robot, machine
    👋 waving hand, hello goodbye
    👍 thumbs up, yes good
    👎 thumbs down, no
    👏 clapping, applause bravo
    🙌 raised hands, hooray
    🙏 folded hands, thanks please
    💪 strong arm, muscle
    ✍️ writing hand, pen
    🙋 raising hand, question`,
  nature: `
    🐶 dog, pet
    🐱 cat, pet
    🐭 mouse, animal
    🐰 rabbit, animal
    🦊 fox, forest
    🐻 bear, forest
    🐼 panda, bamboo
    🐨 koala, australia
    🦁 lion, africa
    🐸 frog, pond
    🐵 monkey, animal
    🐧 penguin, antarctic
    🦉 owl, night wise
    🐝 bee, honey
    🦋 butterfly, insect
    🐞 ladybird, insect
    🐢 turtle, slow
    🐙 octopus, sea
    🐬 dolphin, sea
    🐳 whale, sea
    🦖 dinosaur, t-rex
    🌱 seedling, plant grow
    🌳 tree, forest
    🌵 cactus, desert
    🌻 sunflower, flower
    🌸 blossom, spring
    🍁 maple leaf, autumn
    🍄 mushroom, forest
    🌍 globe, earth world
    🌙 moon, night
    ☀️ sun, weather
    🌈 rainbow, weather colours`,
  food: `
    🍎 red apple, fruit
    🍐 pear, fruit
    🍊 orange, fruit
    🍋 lemon, fruit
    🍌 banana, fruit
    🍉 watermelon, fruit
    🍇 grapes, fruit
    🍓 strawberry, fruit
    🍒 cherries, fruit
    🥝 kiwi, fruit
    🍅 tomato, vegetable
    🥕 carrot, vegetable
    🌽 corn, vegetable
    🥦 broccoli, vegetable
    🍞 bread, breakfast
    🧀 cheese, breakfast
    🥞 pancakes, breakfast
    🍕 pizza, lunch
    🍝 spaghetti, lunch
    🌮 taco, lunch
    🍣 sushi, japan
    🥗 salad, healthy
    🍪 biscuit, sweet
    🎂 birthday cake, sweet
    🍦 ice cream, sweet
    🍫 chocolate, sweet
    ☕ hot drink, coffee tea
    🥛 glass of milk, drink`,
  activity: `
    ⚽ football, sport ball
    🏀 basketball, sport ball
    🎾 tennis, sport ball
    🏐 volleyball, sport ball
    🏓 table tennis, sport
    🏸 badminton, sport
    🏊 swimming, sport water
    🚴 cycling, sport
    🧗 climbing, sport
    🏆 trophy, winner
    🥇 gold medal, winner first
    🎨 palette, art paint
    🎭 masks, theatre drama
    🎤 microphone, sing
    🎧 headphones, music
    🎹 piano, music
    🎸 guitar, music
    🎻 violin, music
    🥁 drum, music
    🎲 die, game
    ♟️ chess pawn, game
    🧩 puzzle piece, game
    🎯 target, goal
    🎮 video game, play`,
  travel: `
    🚗 car, road
    🚌 bus, school trip
    🚂 steam train, railway
    🚲 bicycle, ride
    ✈️ aeroplane, flight
    🚀 rocket, space
    ⛵ sailing boat, sea
    🚢 ship, sea
    🚁 helicopter, flight
    🏠 house, home
    🏫 school, building
    🏥 hospital, building
    🏰 castle, history
    🏛 classical building, history museum
    🗼 tower, city
    🌉 bridge, city
    🏔️ snowy mountain, alps
    🌋 volcano, lava
    🏖️ beach, holiday
    🏕️ camping, tent
    🗺️ map, geography
    🧭 compass, direction
    🎡 ferris wheel, fair
    🌠 shooting star, night`,
  objects: `
    📚 books, reading library
    📖 open book, reading
    📝 memo, homework note
    ✏️ pencil, write
    🖍️ crayon, draw
    📐 set square, geometry maths
    📏 ruler, maths
    🧮 abacus, maths
    📌 pushpin, board
    📎 paper clip, office
    ✂️ scissors, craft
    🎒 school bag, backpack
    🔬 microscope, science
    🔭 telescope, astronomy
    🧪 test tube, chemistry
    🧲 magnet, physics
    💡 light bulb, idea
    🔋 battery, electricity
    💻 laptop, computer
    📷 camera, photo
    🎥 film camera, video
    📅 calendar, date
    ⏰ alarm clock, time
    🔑 key, lock
    🎁 present, gift
    🎈 balloon, party
    🧸 teddy bear, toy
    🗳️ ballot box, vote`,
  symbols: `
    ❤️ red heart, love
    🧡 orange heart, love
    💛 yellow heart, love
    💚 green heart, love
    💙 blue heart, love
    💜 purple heart, love
    ⭐ star, favourite
    ✨ sparkles, new
    ⚡ lightning, energy
    🔥 fire, hot
    💯 hundred points, perfect
    ✅ check mark, done
    ❌ cross mark, wrong
    ❓ question mark, ask
    ❗ exclamation mark, important
    ⚠️ warning, attention
    ♻️ recycling, environment
    🔔 bell, reminder
    🎵 musical note, music
    ➕ plus, maths
    ➗ division, maths
    ♾️ infinity, maths
    🔴 red circle, shape
    🔷 blue diamond, shape`,
  flags: `
    🏁 chequered flag, finish
    🚩 red flag, marker
    🏳️ white flag, peace
    🏴 black flag, pirate
    🎌 crossed flags, celebration`,
};
