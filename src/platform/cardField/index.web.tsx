import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { TextInput, View } from 'react-native';

import type { CardFieldComponent } from './contract';
import { describeCard, typedCard, type TypedCard } from './typedCard.web';

const parts = [
  { name: 'CardNumber', member: 'number', label: 'Card number', hint: '4242 4242 4242 4242' },
  { name: 'ExpiryDate', member: 'expiry', label: 'Expiry date', hint: 'MM/YY' },
  { name: 'Cvc', member: 'code', label: 'CVC', hint: 'CVC' },
] as const;

const longest = { number: 16, expiry: 4, code: 4 };

const show = {
  number: (digits: string) => digits.replace(/(.{4})(?=.)/g, '$1 '),
  expiry: (digits: string) => digits.replace(/^(..)(?=.)/, '$1/'),
  code: (digits: string) => digits,
};

export const CardField: CardFieldComponent = ({
  ref,
  onCardChange,
  onFocus,
  onBlur,
  cardStyle,
  style,
  testID,
}) => {
  const [card, setCard] = useState<TypedCard>({ number: '', expiry: '', code: '' });
  const numberInput = useRef<TextInput>(null);
  const focused = useRef<string | null>(null);
  useImperativeHandle(ref, () => ({ focus: () => numberInput.current?.focus() }));
  useEffect(() => () => typedCard.write(undefined), []);

  const type = (member: keyof TypedCard, text: string) => {
    const digits = text.replace(/\D/g, '').slice(0, longest[member]);
    const next = { ...card, [member]: digits };
    setCard(next);
    typedCard.write(next);
    onCardChange(describeCard(next));
  };

  return (
    <View testID={testID} style={[{ flexDirection: 'row', alignItems: 'center', gap: 10 }, style]}>
      {parts.map(({ name, member, label, hint }) => (
        <TextInput
          key={name}
          ref={member === 'number' ? numberInput : undefined}
          accessibilityLabel={label}
          inputMode="numeric"
          placeholder={hint}
          placeholderTextColor={cardStyle.placeholderColor}
          value={show[member](card[member])}
          onChangeText={(text) => type(member, text)}
          onFocus={() => {
            focused.current = name;
            onFocus(name);
          }}
          onBlur={() => {
            focused.current = null;
            // Waits a moment, because the focus may move to another part of the field.
            setTimeout(() => focused.current ?? onBlur());
          }}
          style={{
            ...(member === 'number' ? { flex: 1, minWidth: 0 } : { width: 45 }),
            height: '100%',
            fontFamily: cardStyle.fontFamily,
            fontSize: cardStyle.fontSize,
            color: cardStyle.textColor,
            outlineStyle: 'solid',
            outlineWidth: 0,
          }}
        />
      ))}
    </View>
  );
};
