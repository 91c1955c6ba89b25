import { MessageOrder } from './MessageOrder';

const edit = (number: number, payload: object) => ({ type: 'edit_wall', number, payload });

function told(...messages: Parameters<MessageOrder['take']>[0][]) {
  const order = new MessageOrder();
  order.begin(3);
  return messages.map((message) => order.take(message)?.payload);
}

it.each([
  [
    'fields that the later one left alone',
    [edit(5, { id: 1, title: 'new' }), edit(4, { id: 1, title: 'old', font: 2 })],
    { id: 1, title: 'new', font: 2 },
  ],
  [
    'another post',
    [
      { type: 'edit_wish', number: 5, payload: { id: 1 } },
      { type: 'edit_wish', number: 4, payload: { id: 2 } },
    ],
    { id: 2 },
  ],
  [
    'one more follower',
    [edit(5, { id: 1 }), { type: 'wall_follows_count', number: 4, payload: { follows: true } }],
    { follows: true },
  ],
  [
    'nothing of a post that has gone',
    [
      { type: 'delete_wish', number: 5, payload: { id: 1 } },
      { type: 'edit_wish', number: 4, payload: { id: 1 } },
    ],
    undefined,
  ],
  ['nothing when it came twice', [edit(5, { id: 1 }), edit(5, { id: 1 })], undefined],
  ['nothing that was known before', [edit(5, { id: 1 }), edit(3, { id: 1, font: 2 })], undefined],
])('a message that comes late tells %s', (_, messages, expected) => {
  expect(told(...messages)[1]).toEqual(expected);
});
