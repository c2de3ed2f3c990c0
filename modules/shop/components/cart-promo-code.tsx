/*
 * Shows either a field for entering a promo code or a strip naming the one in force. The choice
 * rests on appliedCoupon alone, so neither half records success itself: the view switches when the
 * parent passes a cart whose coupon has changed. Each half owns the command that leads to the
 * other, applying in the field and removing in the strip.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { useApplyCoupon, useRemoveCoupon } from '@/modules/shop/lib/cart-queries';
import type { Cart } from '@/shared/api/generated/endpoints/cart/cart';
import { useShownCommand } from '@/shared/lib/use-command';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CircleXmarkSolidIcon } from '@/shared/ui/icons/circle-xmark-solid-icon';
import { TicketSolidIcon } from '@/shared/ui/icons/ticket-solid-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { TextField } from '@/shared/ui/text-field';

const LABEL = 'Промокод';

export function CartPromoCode({ appliedCoupon }: Pick<Cart, 'appliedCoupon'>) {
  return appliedCoupon ? <AppliedCoupon code={appliedCoupon.code} /> : <CouponField />;
}

function CouponField() {
  const [text, setText] = useState('');
  // The callback empties the field once the command reports it is done; a code that failed stays
  // in place for correction.
  const application = useApplyCoupon(() => setText(''));
  useShownCommand(application);
  const { isRunning, errorMessage } = application;
  // Spaces around the code are dropped before sending, so ' SALE ' goes out as 'SALE'. Spaces
  // alone give an empty string, which disables the chip.
  const code = text.trim();

  // The keyboard's done key also lands here and knows nothing of the disabled chip, so the empty
  // code has to be stopped in this function too.
  const apply = () => {
    if (code) application.run(code);
  };

  return (
    <TextField
      label={LABEL}
      isLabelHidden
      placeholder={LABEL}
      autoCapitalize="characters"
      autoCorrect={false}
      returnKeyType="done"
      value={text}
      isDisabled={isRunning}
      error={errorMessage ?? undefined}
      onChangeText={(changed) => {
        // The error under the field is read from this same command, so an edit makes it forget the
        // earlier attempt before the new text is stored.
        application.forget();
        setText(changed);
      }}
      onSubmitEditing={apply}
      trailing={
        <QuietChip
          label={isRunning ? 'Проверяем…' : 'Применить'}
          icon={TicketSolidIcon}
          isInline
          isBusy={isRunning}
          isDisabled={!code}
          onPress={apply}
        />
      }
    />
  );
}

/**
 * The code shown comes from the cart, not from what was typed. The chip is disabled while the
 * removal runs.
 */
function AppliedCoupon({ code }: { code: string }) {
  const styles = useThemedStyles();
  const removal = useRemoveCoupon();

  return (
    <View style={styles.applied}>
      <TicketSolidIcon size={16} color={styles.icon.color} />
      <AppText variant="dialogSubject" style={styles.text}>
        {`Промокод ${code} применён`}
      </AppText>
      <QuietChip
        label="Убрать"
        icon={CircleXmarkSolidIcon}
        isInline
        isDisabled={removal.isRunning}
        onPress={removal.run}
      />
      <InnerStroke color={styles.edge.color} radius={RADIUS.lg} />
    </View>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  applied: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingVertical: SPACE.sm + SPACE.xxs,
    paddingHorizontal: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: palette.framedFill,
  },
  icon: { color: palette.handwriting },
  text: { flex: 1, color: palette.contentText },
  edge: { color: palette.composerEdge },
}));
