import { MessageReconciler } from './MessageReconciler';

const edit = (number: number, payload: object) => ({ type: 'edit_wall', number, payload });

function reconcile(...messages: Parameters<MessageReconciler['reconcile']>[0][]) {
  const reconciler = new MessageReconciler();
  reconciler.reset(3);
  return messages.map((message) => reconciler.reconcile(message)?.payload);
}

it.each([
  [
    'the fields that a newer message does not contain',
    [edit(5, { id: 1, title: 'new' }), edit(4, { id: 1, title: 'old', font: 2 })],
    { id: 1, title: 'new', font: 2 },
  ],
  [
    'a change to another post',
    [
      { type: 'edit_wish', number: 5, payload: { id: 1 } },
      { type: 'edit_wish', number: 4, payload: { id: 2 } },
    ],
    { id: 2 },
  ],
  [
    'a change of another type',
    [edit(5, { id: 1 }), { type: 'wall_follows_count', number: 4, payload: { follows: true } }],
    { follows: true },
  ],
  [
    'nothing about a deleted post',
    [
      { type: 'delete_wish', number: 5, payload: { id: 1 } },
      { type: 'edit_wish', number: 4, payload: { id: 1 } },
    ],
    undefined,
  ],
  ['nothing if it has already arrived', [edit(5, { id: 1 }), edit(5, { id: 1 })], undefined],
  [
    'nothing if it was sent before the board was loaded',
    [edit(5, { id: 1 }), edit(3, { id: 1, font: 2 })],
    undefined,
  ],
])('a late message reports %s', (_, messages, expected) => {
  expect(reconcile(...messages)[1]).toEqual(expected);
});
