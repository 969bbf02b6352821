import { memo, useState } from 'react';
import { asText } from '#/core/values/conversions';
import { today } from '#/core/values/dates';
import { AddImage } from '#/ui/attachments/AddImage';
import { CustomCheckBox } from '#/ui/choices/CustomCheckBox';
import { DateField } from '#/ui/dates/DateField';
import { FixedField } from '#/ui/form/FixedField';
import { FloatingTextInput } from '#/ui/form/FloatingTextInput';
import { Section } from '#/ui/page/Section';
import { SideBySide } from '#/ui/page/SideBySide';
import { type HeldItem, isCompleted, isOpen } from './progress';

type Props = { chekclistItem: HeldItem; onUpdateItem: (item: HeldItem) => void };

/** One activity with its quantities, days and photo. Once it is completed it can only be read. */
export const ChecklistCardComponent = memo(function ChecklistCardComponent({
  chekclistItem: item,
  onUpdateItem,
}: Props) {
  const [day] = useState(today);
  const open = isOpen(item);
  const start_date = item.start_date || day;
  const change = (changes: Partial<HeldItem>) => onUpdateItem({ ...item, ...changes });

  return (
    <Section title={asText(item.text)}>
      <SideBySide>
        <FixedField label="Quantity" value={item.quantity} />
        <FloatingTextInput
          label="Completed Quantity"
          keyboardType="numeric"
          inputValue={asText(item.quantity_achieved)}
          onChangeText={quantity_achieved => change({ quantity_achieved })}
          editable={!isCompleted(item)}
          editableBg={!isCompleted(item)}
        />
      </SideBySide>
      <SideBySide>
        <FloatingTextInput
          label="Start Date"
          inputValue={start_date}
          editable={false}
          editableBg={false}
          calenderIcon
        />
        <DateField
          label="End Date"
          value={item.end_date || day}
          min={day}
          disabled={!open}
          onChange={end_date => change({ start_date, end_date })}
        />
      </SideBySide>
      <AddImage
        name="Upload PDF/Image"
        cameraEnabled
        galleryEnabled
        documentEnabled
        plusRequired={open}
        plusIconClickable={open}
        files={item.checklistImage}
        onFileSelect={checklistImage => change({ checklistImage })}
      />
      {open && (
        <CustomCheckBox
          title="Completed?"
          checked={Boolean(item.checkBox)}
          onPress={() => change({ checkBox: !item.checkBox })}
        />
      )}
    </Section>
  );
});
